/*
 * Mounts the rating and tagging dialogs against prepared replies, taps through them like a user,
 * and compares the bodies that were posted. `answerRequests` returns the list of requests, which
 * `posted` reduces to the sent data. A `TypeError` as a reply stands for a lost connection, and
 * `laterReply` holds an answer back, so that a test can act while a request is under way.
 */
import { DOMWrapper, flushPromises } from '@vue/test-utils'
import { QSlider } from 'quasar'
import { expect, it } from 'vitest'
import { mountApp } from '../../../tests/support/mountApp'
import { answerRequests, laterReply, type Asked } from '../../../tests/support/replies'
import { hasUnsavedChanges } from '@/core/navigation/leaving'
import QPemixModal from '@/design-system/controls/QPemixModal.vue'
import ModalRateAppointment from './ModalRateAppointment.vue'
import ModalTagAppointments from './ModalTagAppointments.vue'

/**
 * The dialogs are rendered in the body, outside the mounted component, so elements are looked up
 * from there.
 */
const page = new DOMWrapper(document.body)
/**
 * Requests without a body, such as those that load questions or tags, are left out.
 */
const posted = (asked: Asked[]) => asked.filter(({ body }) => body).map(({ body }) => body)

/**
 * The clicks aren't awaited one by one, so with `times` = 2 the second comes before any reply to
 * the first, like a double tap.
 */
async function tap(selector: string, times = 1) {
  for (let count = 0; count < times; count++) void page.get(selector).trigger('click')
  await flushPromises()
}
const next = (times?: number) => tap('[data-tst-field^=NEXT]', times)
const giveStars = (stars: number) => tap(`.q-rating [aria-label="${stars} / 5"]`)

const questions = [1, 2, 3, 4].map((id) => ({ id, text: `Question ${id}` }))
const ratingPath = 'POST /rest/v2/appointment/action/rateVideoConference'

async function openRating(replies = {}) {
  const asked = answerRequests({
    'GET /rest/v2/appointment/a1/videoRatingQuestions': questions,
    [ratingPath]: true,
    ...replies,
  })
  return { asked, dialog: await mountApp(ModalRateAppointment, { props: { uuid: 'a1' } }) }
}

// "Close" leads back one page here, from question 2 to 1 and later from the review to question 4.
// Both questions are therefore sent twice. The average is (5 + 4) / 2 = 4.5, since questions 2 and
// 4 have no stars.
it('sends each answer and the review from its own page, and only averages the questions that were rated', async () => {
  const { asked, dialog } = await openRating()
  await giveStars(5)
  await next(2)
  await tap('[aria-label=Close]')
  expect(page.text()).toContain('Question 1')
  await next()
  await next()
  await giveStars(4)
  await next()
  await next()
  await page.get('textarea').setValue('He was rude.')
  await tap('[aria-label=Close]')
  await next()
  await page.get('textarea').setValue('It helped.')
  expect(hasUnsavedChanges()).toBe(true)
  await next()
  expect(hasUnsavedChanges()).toBe(false)
  expect(page.get('.rating-stars').attributes('aria-label')).toBe('4.5 / 5')

  // On the last page, too, a double tap counts once.
  await next(2)
  expect(dialog.emitted('saved')).toHaveLength(1)
  // Each pair is a question's id and its stars, in the order of sending. The abandoned text "He
  // was rude." appears in none of them, because a review is only sent from its own page.
  const answers = [[1, 5], [1, 5], [2], [3, 4], [4], [4]]
  expect(posted(asked)).toEqual([
    ...answers.map(([id, data]) => ({ appUuid: 'a1', score: [{ id, data }], observations: null })),
    { appUuid: 'a1', score: [null], observations: 'It helped.' },
  ])
})

it('stays on a page until its answer is sent', async () => {
  // The first attempt to send fails and the second succeeds, so the page may change only after the
  // second tap.
  const replies = [new TypeError('Offline'), true]
  const { asked } = await openRating({ [ratingPath]: () => replies.shift() })
  await giveStars(3)
  await next()
  expect(page.text()).toContain('Question 1')
  await next()
  expect(document.activeElement?.textContent).toBe('Question 2')
  expect(posted(asked).at(-1)).toMatchObject({ score: [{ id: 1, data: 3 }] })
})

// Without questions there is no answer to send, so the first tap skips the four assumed question
// pages and goes from page 1 to page 5, the review.
it('accepts a review even if the questions failed to load', async () => {
  await openRating({ 'GET /rest/v2/appointment/a1/videoRatingQuestions': new TypeError('Offline') })
  expect(page.text()).toContain('Retry')
  await next()
  expect(page.find('textarea').exists()).toBe(true)
})

it('stays while a written review is sent, and asks about it only while it is shown', async () => {
  const late = laterReply()
  const { dialog } = await openRating({
    'GET /rest/v2/appointment/a1/videoRatingQuestions': new TypeError('Offline'),
    [ratingPath]: late.reply,
  })
  const modal = dialog.getComponent(QPemixModal)
  // Emits the modal's own event for a tap on the backdrop, which asks it to close.
  const tapBeside = () => modal.vm.$emit('action', { simple: 'hide', detailed: 'action_backdrop' })
  await next()
  await page.get('textarea').setValue('It helped.')
  await next()
  // The review is still being sent, so this tap must not close the dialog. Otherwise the text
  // would be lost when the request fails.
  tapBeside()
  late.arrive(new TypeError('Offline'))
  await flushPromises()
  expect([modal.props('modelValue'), hasUnsavedChanges()]).toEqual([true, true])
  tapBeside()
  expect(hasUnsavedChanges()).toBe(false)
})

it('saves the tags once, only after they have loaded, and includes those with the value 0', async () => {
  const first = laterReply()
  const tags = [
    { id: 1, tag: 'Sleep' },
    { id: 2, tag: 'Mood', value: null },
  ]
  // The first load gets the pending reply, and the retry gets the tags.
  const replies = [first.reply(), tags]
  const asked = answerRequests({ 'GET /rest/v2/appointment/a1/tags': () => replies.shift(), '*': true })
  const dialog = await mountApp(ModalTagAppointments, { props: { uuid: 'a1' } })
  const save = (times?: number) => tap('[data-tst-field=action_save]', times)

  await save()
  first.arrive(new TypeError('Offline'))
  await flushPromises()
  await save()
  // Neither the tap during loading nor the one after the failure may post anything.
  expect(posted(asked)).toEqual([])

  await tap('.pemix-modal [role=alert] button')
  await dialog.getComponent(QSlider).setValue(7)
  // Three taps in all, two at once and one after the reply, must lead to a single request. The
  // untouched second tag goes from null to 0.
  await save(2)
  await save()
  expect(posted(asked)).toEqual([
    {
      appUUID: 'a1',
      tags: [
        { id: 1, value: 7 },
        { id: 2, value: 0 },
      ],
    },
  ])
})
