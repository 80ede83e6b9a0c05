/*
 * Covers the tab with a specialist's description and video links: which links are accepted, what a
 * failed load leads to, and what a save sends. The tab runs against a local back end, and
 * `answerRequests` records the requests, so the tests can compare what was really sent.
 */
import { expect, it, vi } from 'vitest'
import type { ProfileTab } from '@/features/profileTabs'
import { useLocalBackend } from '../../../../tests/support/backend'
import { mountApp } from '../../../../tests/support/mountApp'
import { answerRequests } from '../../../../tests/support/replies'
import AboutMe from './AboutMe.vue'
import { isVideoLink } from './videoLinks'

const { answer, signIn } = useLocalBackend()
const path = '/rest/v2/specWizard/personal'
// The text editor calls this function, which only browsers have.
document.execCommand = () => true

// The host must match exactly, so a port or the subdomain `m.` is enough for a refusal. The last
// link has an accepted host and path, so only its scheme rules it out.
it.each([
  ['https://www.youtube.com/watch?v=abc', true],
  ['https://youtu.be/abc', true],
  ['https://vimeo.com/channels/calm/123', true],
  ['www.youtube.com/watch?v=abc', false],
  ['https://m.youtube.com/watch?v=abc', false],
  ['https://youtube.com:8443/watch?v=abc', false],
  ['https://player.vimeo.com/video/123', false],
  ['https://vimeo.com/about', false],
  ['javascript://youtube.com/v/%0Aalert(1)', false],
])('%s is a video link: %s', (link, isAccepted) => expect(isVideoLink(link)).toBe(isAccepted))

it('saves nothing after a failed load, and shows the record after a retry', async () => {
  await signIn('no-office')
  // Only the first load fails. After that the mock returns undefined, and the retry gets the local
  // back end's reply.
  const asked = answerRequests(
    { [`GET ${path}`]: vi.fn().mockReturnValueOnce(new TypeError('offline')) },
    answer,
  )
  const tab = await mountApp(AboutMe)
  await (tab.vm as unknown as ProfileTab).save()
  // The one request is the failed load, so `save` sent nothing.
  expect(asked).toHaveLength(1)

  await tab.get('[role="alert"] button').trigger('click')
  await vi.waitFor(() => expect(tab.text()).toContain('What a session looks like'))
})

it('when an administrator edits a specialist, saves valid video links with encoded commas, and ignores an invalid edit', async () => {
  await signIn('admin')
  const asked = answerRequests({}, answer)
  const tab = await mountApp(AboutMe, { props: { specialistId: 2002 } })
  const newLink = await vi.waitFor(() => tab.get('input[type="url"]'))
  await newLink.setValue('https://youtu.be/first')
  await newLink.trigger('keydown.enter')
  const link = tab.get('[aria-label="Video 1"]')
  await link.trigger('focusin')
  await link.setValue('https://youtu.be/abc?list=1,2')
  // Leaving the field completes the edit, so this link is the one that is saved in spite of the
  // later invalid text.
  await link.trigger('focusout')
  // Quasar's `blur` event comes a moment later.
  await new Promise((resolve) => setTimeout(resolve))
  // Without its last letters, the link is still valid.
  for (const text of ['https://youtu.be/', 'https://youtu.be']) await link.setValue(text)
  // Without Enter, this text doesn't join the list, so the save leaves it out.
  await newLink.setValue('https://youtu.be/not-added')

  await (tab.vm as unknown as ProfileTab).save()
  expect(asked.at(-1)).toMatchObject({
    request: `POST ${path}?specialistID=2002`,
    body: {
      description: expect.stringContaining('Anxiety is loud'),
      videos: 'https://youtu.be/abc?list=1%2C2',
    },
  })
  expect(tab.emitted('saved')).toHaveLength(1)
})
