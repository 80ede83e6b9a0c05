import type { Person } from './person'

// prettier-ignore
const steps = [
  'terms0', 'personal1', 'about2', 'professional3', 'education4',
  'licence5', 'membership6', 'documents7', 'settings8', 'billingInfo9',
] as const

/** Remembers how far somebody has come on the way to a practice. Mending an earlier step loses no ground. */
export function noteWizardStep(person: Person, step: (typeof steps)[number]): void {
  // Specialists and clients save the same tabs, without having opened the wizard.
  if (!person.wizardStep) return
  if (steps.indexOf(step) > steps.findIndex((one) => one === person.wizardStep)) person.wizardStep = step
}
