/*
 * Reads a specialist's id from the query of a navigation and redirects to that profile, or lets
 * the navigation continue.
 */
import type { RouteLocationNormalized, RouteLocationRaw } from 'vue-router'
import { specialistProfileLink } from '@/core/navigation/navigation'
import { notify } from '@/core/notices/notify'
import { getI18n, getStore } from '@/core/sharedInstances'
import { tellFailure } from '@/core/notices/tellFailure'

/** A match ends in the messages. Until these are built, it shows the specialist's profile. */
export async function toMatchedSpecialist({
  query: { matchedSpecialistId },
}: RouteLocationNormalized): Promise<true | RouteLocationRaw> {
  // A repeated parameter arrives as an array and a missing one as undefined.
  if (typeof matchedSpecialistId !== 'string') return true
  const details = await getStore()
    .dispatch('appointments/getSpecialistDetailsById', matchedSpecialistId)
    .catch(tellFailure)
  // After a failed request, the page asked for opens as usual.
  if (!details) return true
  notify.success({ text: getI18n().t('app.matched') })
  return specialistProfileLink(details.providerUrl).to
}
