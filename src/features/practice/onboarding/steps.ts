/*
 * Defines the sequence of screens through which a client becomes a specialist. `useWizard` finds
 * the step to resume by its `key`, then moves through the array by index, and a successful save of
 * the last entry ends the wizard. The order of the entries is therefore the order the user sees.
 */
import type { Component } from 'vue'
import { accountScreens } from '@/features/accounts'
import { profileTabScreens } from '@/features/profileTabs'

export interface Step {
  /** The back end's name for the step. */
  key: string
  title: string
  /**
   * Returns a promise of the component's module, so the screen's code can wait until the step is
   * needed.
   */
  screen: () => Promise<{ default: Component }>
  props?: Record<string, unknown>
  /** The name of the "Add" button, which only steps with a list have. */
  add?: string
}

const title = (name: string) => `provider.specialistProfile.${name}`
/**
 * Three steps share this list component, and their `kindName` prop tells them apart.
 */
const qualifications = () => import('../qualifications/QualificationList.vue')

/**
 * A `key` has to equal what `/specWizard/lastSavedTab` returns. For a key that isn't in the list,
 * `findIndex` gives -1 and the wizard starts at index 0.
 */
export const steps: Step[] = [
  {
    key: 'terms0',
    title: 'customer.specialistWizard.pemixTerms',
    screen: accountScreens.TermsAcceptance,
    props: { requireAccept: true, newTerms: false },
  },
  {
    key: 'personal1',
    title: title('personal'),
    screen: profileTabScreens.PersonalTab,
    props: { userRole: 'cust' },
  },
  { key: 'about2', title: title('aboutMe'), screen: () => import('../about/AboutMe.vue') },
  {
    key: 'professional3',
    title: title('professional'),
    screen: () => import('../professional/ProfessionalData.vue'),
  },
  {
    key: 'education4',
    title: title('education'),
    screen: qualifications,
    props: { kindName: 'education' },
    add: 'ADD_EDUCATION',
  },
  {
    key: 'licence5',
    title: title('licenses'),
    screen: qualifications,
    props: { kindName: 'licences' },
    add: 'ADD_LICENSE',
  },
  {
    key: 'membership6',
    title: title('memberOf'),
    screen: qualifications,
    props: { kindName: 'memberships' },
    add: 'ADD_MEMBER_OF',
  },
  {
    key: 'documents7',
    title: title('documents'),
    screen: profileTabScreens.DocumentsTab,
    props: { userRole: 'cust', specialistWizard: true },
    add: 'ADD_DOCUMENT',
  },
  {
    key: 'settings8',
    title: title('settings'),
    screen: () => import('../settings/SpecialistSettings.vue'),
    props: { userRole: 'cust', wizard: true, hideDeleteAndExport: true },
  },
  {
    key: 'billingInfo9',
    title: title('billingInfo'),
    screen: () => import('../billing/BillingEntity.vue'),
    props: { specWizard: true },
  },
]
