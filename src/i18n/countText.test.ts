/*
 * Checks that `countText` picks the right plural form in languages with different rules, using the
 * app's real texts.
 */
import { beforeAll, expect, it } from 'vitest'
import { setI18n } from '@/core/sharedInstances'
import { createAppI18n, loadTexts } from '.'
import { countText } from './countText'

const translator = createAppI18n().i18n.global

beforeAll(() => {
  // `countText` gets no translator as an argument, so the one whose locale the tests change must
  // be the shared one.
  setI18n(translator)
  return loadTexts()
})

it.each([
  ['en', 'questions', ['1 question', '22 questions']],
  ['ro', 'questions', ['1 întrebare', '4 întrebări', '22 de întrebări', '101 întrebări']],
  ['pl', 'questions', ['1 pytanie', '4 pytania', '12 pytań', '22 pytania']],
  ['uk', 'questions', ['21 запитання', '4 запитання', '25 запитань']],
  ['hr', 'reviews', ['21 recenzija', '4 recenzije', '25 recenzija']],
  ['fr', 'questions', ['0 question', '4 questions', '1000000 questions']],
] as const)('uses the right plural forms in %s', (locale, things, texts) => {
  translator.locale.value = locale as 'en'
  // The number is read from the expected text itself: "22 de întrebări" gives 22.
  expect(texts.map((text) => countText(things, parseInt(text)))).toEqual(texts)
})
