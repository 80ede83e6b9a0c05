/*
 * Checks the specialist's search for medical files against prepared replies. The first test makes
 * two searches overlap and lets the older reply arrive last; the second checks that a search
 * returns the table to its first page.
 */
import { flushPromises } from '@vue/test-utils'
import { expect, it } from 'vitest'
import { mountApp } from '../../../tests/support/mountApp'
import { answerRequests, laterReply } from '../../../tests/support/replies'
import SpecialistMedicalFile from './SpecialistMedicalFile.vue'

const grid = 'GET /api/medical-service/specialist/medicalDataGrid/'
const rowOf = (clientName: string) => [{ id: clientName, appUUID: clientName, date: 0, clientName }]

it('searches only when its button is pressed, and ignores the late reply of an earlier search', async () => {
  const late = laterReply()
  // Mounting the page takes the first reply, which stays open until `late.arrive`, and the button
  // takes the second.
  const replies = [late.reply(), rowOf('Ana & Ion')]
  const asked = answerRequests({ [grid]: () => replies.shift() })
  const page = await mountApp(SpecialistMedicalFile)
  const [search, reset] = page.findAll('.medical-file__buttons button')
  expect(reset!.attributes('disabled')).toBeDefined()

  await page.get('input').setValue('Ana & Ion')
  // Enter alone must not search, so this adds no request to the list below.
  await page.get('input').trigger('keydown.enter')
  await search!.trigger('click')
  await flushPromises()
  late.arrive(rowOf('Everybody'))
  await reset!.trigger('click')
  await flushPromises()

  expect(asked.map(({ request }) => request)).toEqual([
    `${grid}?clientName=&ssn=&pageSize=25&pageNumber=0`,
    `${grid}?clientName=Ana+%26+Ion&ssn=&pageSize=25&pageNumber=0`,
  ])
  // Reset empties the field but sends no request, so the table keeps the rows of the last search.
  expect(page.get('input').element.value).toBe('')
  expect(page.get('.q-table__container').text()).toContain('Ana & Ion')
})

it('shows the first page of a new search', async () => {
  // With 25 rows on a page, 60 rows give a second page, 26–50, to start from.
  answerRequests({ [grid]: () => Array.from({ length: 60 }, (_, place) => ({ id: place, date: 0 })) })
  const page = await mountApp(SpecialistMedicalFile)
  await page.get('[aria-label="Next page"]').trigger('click')
  expect(page.text()).toContain('26–50 of 60')
  await page.get('.medical-file__buttons button').trigger('click')
  await flushPromises()
  expect(page.text()).toContain('1–25 of 60')
})
