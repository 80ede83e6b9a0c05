/*
 * Pages through the slide of tests and compares the codes of all cards, in order, with the
 * expected list.
 */
import { flushPromises } from '@vue/test-utils'
import { expect, it } from 'vitest'
import { useLocalBackend } from '../../../tests/support/backend'
import { mountApp } from '../../../tests/support/mountApp'
import { pemixRoute } from '@/core/navigation/pemixRoute'
import ItemCard from '../cards/ItemCard.vue'
import ScaleSlide from './ScaleSlide.vue'

useLocalBackend()

const all = ['VELTORA', 'CFPB', 'WHOQOL', 'BURNOUT', 'HADS', 'DASS', 'PHQ9', 'INSOMNIA', 'ASRS']

// The ids 5 and 2 stand for BURNOUT and PHQ9. The unknown id 77 is skipped, and the repeated 5 is
// shown twice. The slug to ignore must match exactly, including its case.
it.each([
  ['every test', {}, all],
  [
    'the tests that the partner has chosen, in the partner’s order',
    { scaleOrder: [5, 77, 2, 5] },
    ['BURNOUT', 'PHQ9', 'BURNOUT'],
  ],
  ['all tests but the one to ignore', { ignoreScaleSlug: 'veltora' }, all.slice(1)],
  ['all tests, if the name to ignore is written differently', { ignoreScaleSlug: 'Veltora' }, all],
])('shows %s', async (_, props, codes) => {
  const slide = await mountApp(ScaleSlide, { props, plugins: [pemixRoute] })
  await flushPromises()

  const shown: string[] = []
  // Clicks the last button until the slide shows a text that it has shown before, so the loop ends
  // whether the slide stops at its last page or starts again.
  for (const turns = new Set(); !turns.has(slide.text()); await flushPromises()) {
    turns.add(slide.text())
    shown.push(...slide.findAllComponents(ItemCard).map((card) => card.attributes('data-tst')!))
    await slide.findAll('button').at(-1)?.trigger('click')
  }
  expect(shown).toEqual(codes)
})
