import type { Person } from './person'

// prettier-ignore
const steps = [
  'terms0', 'personal1', 'about2', 'professional3', 'education4',
  'licence5', 'membership6', 'documents7', 'settings8', 'billingInfo9',
] as const

/** Remembers the furthest step that a client has saved in the wizard for becoming a specialist. */
export function noteWizardStep(person: Person, step: (typeof steps)[number]): void {
  // Specialists and clients can also save these forms outside the wizard. Then there is no step to remember.
  if (!person.wizardStep) return
  if (steps.indexOf(step) > steps.findIndex((one) => one === person.wizardStep)) person.wizardStep = step
}
