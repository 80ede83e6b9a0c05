import { reactive, ref, watch } from 'vue'
import { tellFailure } from '@/core/notices/tellFailure'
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

/** A checkbox that copies the client's profile into the billing details. Unticking it restores the earlier details. */
export function useProfileCopy(person: {
  details: PersonBillingDetails
  take(known: PersonBillingDetails): void
}) {
  const isTicked = ref(false)
  let earlier: PersonBillingDetails = {}
  let running: Promise<PersonBillingDetails | void> | undefined

  async function tick(wantsCopy: boolean): Promise<void> {
    dismissRequestFailure()
    isTicked.value = wantsCopy
    if (!wantsCopy) {
      person.details = earlier
      running = undefined
      return
    }
    earlier = person.details
    // The details count as changed from now on, so that a client can't book before they are copied and saved.
    person.details = { ...earlier }
    const copy = (running = loadProfileDetails().catch(tellFailure))
    const profile = await copy
    // The copy ends even if the client has left the page, because a running save waits for it.
    if (running !== copy) return
    running = undefined
    if (!profile) return
    person.take({
      ...person.details,
      ...Object.fromEntries(copiedFields.map((field) => [field, profile[field]])),
    })
  }

  const { booking } = useStore().state
  // If the client corrects the name in the personal details, the billing details get the new name, too.
  watch(
    () => booking.bookingCustomerDetails,
    ({ name, surname }) => {
      if (isTicked.value && name) Object.assign(person.details, { name, surename: surname })
    },
  )

  /** Waits for a running copy. Returns false if the profile couldn't be loaded. */
  const finish = async () => !running || !!(await running)

  return reactive({ isTicked, tick, finish })
}
