/*
 * Runs `deepMerge` on pairs of small trees, one for each rule about which side wins when a text
 * meets a text or a group.
 */
import { expect, it } from 'vitest'
import { deepMerge, type MessageTree } from './mergeCatalogs'

it.each<[string, MessageTree, MessageTree, MessageTree]>([
  [
    'the later of two texts wins',
    { a: { b: 'old', c: 'kept' } },
    { a: { b: 'new' } },
    { a: { b: 'new', c: 'kept' } },
  ],
  ['nested texts never replace a text', { a: 'text' }, { a: { b: 'lost' } }, { a: 'text' }],
  ['nested texts replace an empty text', { a: '' }, { a: { b: 'text' } }, { a: { b: 'text' } }],
  ['a text replaces nested texts', { a: { b: 'lost' } }, { a: 'text' }, { a: 'text' }],
  ['an empty object is added for a new key', { a: 'text' }, { b: {} }, { a: 'text', b: {} }],
])('%s', (_, first, second, merged) => {
  // The copies are taken before the merge, to show afterwards that it wrote only into the new
  // target and not into a group of a source.
  const sources = structuredClone([first, second])
  expect(deepMerge({}, first, second)).toEqual(merged)
  expect([first, second]).toEqual(sources)
})
