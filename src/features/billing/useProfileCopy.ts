import { reactive, ref, watch } from 'vue'
import { tellFailure } from '@/core/notices/tellFailure'
import { createLatest } from '@/core/requests/latestReply'
import { dismissRequestFailure } from '@/core/requests/requestFailure'
import { useStore } from '@/store'
import type { PersonBillingDetails } from '@/types/billing'
import { loadProfileDetails } from './billingRequests'

const copiedFields: (keyof PersonBillingDetails)[] = [
  'name',
  'surename',
  'countryId',
  'state',
  'city',
  'address',
  'zipCode',
  'ssn',
  'phoneCountryCode',
  'phoneNumber',
]

/** The tick that fills the person's details in from the profile, and puts the earlier ones back when it is taken off. */
export function useProfileCopy(person: {
  details: PersonBillingDetails
  take(known: PersonBillingDetails): void
}) {
  const latest = createLatest()
  const isTicked = ref(false)
  let earlier: PersonBillingDetails = {}

  async function tick(wantsCopy: boolean): Promise<void> {
    const isWanted = latest.ask()
    dismissRequestFailure()
    isTicked.value = wantsCopy
    if (!wantsCopy) {
      person.details = earlier
      return
    }
    earlier = { ...person.details }
    const profile = await loadProfileDetails().catch(tellFailure)
    if (!profile || !isWanted()) return
    person.take({
      ...person.details,
      ...Object.fromEntries(copiedFields.map((field) => [field, profile[field]])),
    })
  }

  const { booking } = useStore().state
  // The booking's own form can correct the profile's name, which is locked here.
  watch(
    () => booking.bookingCustomerDetails,
    ({ name, surname }) => {
      if (isTicked.value && name) Object.assign(person.details, { name, surename: surname })
    },
  )

  return reactive({ isTicked, tick })
}
