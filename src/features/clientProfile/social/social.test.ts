/*
 * Checks which social links count as faulty, and how the tab's save behaves when one of its
 * requests fails. The second table mounts the tab, lets one request fail, and compares the emitted
 * event and the posts sent.
 */
import { expect, it, vi } from 'vitest'
import type { ProfileTab } from '@/features/profileTabs'
import { useLocalBackend } from '../../../../tests/support/backend'
import { mountApp } from '../../../../tests/support/mountApp'
import { answerRequests } from '../../../../tests/support/replies'
import SocialDetails from './SocialDetails.vue'
import { linkFault } from './socialRecords'

const backend = useLocalBackend()
const [habits, links] = ['POST /api/medical-service/social', 'POST /rest/v2/client/saveTabSocial']

// Any web address passes, whatever its site. The third case has two bad links but gives only the
// Facebook error, because `linkFault` stops at the first fault in the order of `linkFields`.
it.each([
  [{ facebookLink: '' }, undefined],
  [{ facebookLink: 'https://elsewhere.example/me' }, undefined],
  [{ facebookLink: 'my page', linkedInLink: 'my job' }, 'social.facebookUrlInvalid'],
  [{ linkedInLink: 'work.example/me' }, 'social.linkedinUrlInvalid'],
  [{ twitterLink: 'javascript:alert(1)' }, 'social.twitterUrlInvalid'],
])('finds the error in the links %j: %s', (given, fault) => expect(linkFault(given)).toBe(fault))

// The habits are posted first: if that fails, the links are never sent. If the links fail, the
// habits were already posted.
it.each([
  ['nothing', 'saved', [habits, links]],
  [habits, 'saveError', [habits]],
  [links, 'saveError', [habits, links]],
  ['GET /api/medical-service/social', 'validationError', []],
])('when %s fails, a save emits "%s"', async (failing, answer, saves) => {
  await backend.signIn('client')
  const asked = answerRequests({ [failing]: new TypeError('No network') }, backend.answer)
  const tab = await mountApp(SocialDetails)
  await vi.waitFor(() => expect(tab.find('[aria-busy]').exists()).toBe(false))

  await (tab.vm as unknown as ProfileTab).save()
  expect(Object.keys(tab.emitted())).toEqual([answer])
  expect(asked.map(({ request }) => request).filter((one) => [habits, links].includes(one))).toEqual(saves)
})
