/*
 * Checks how page, area, login and the end of the questions decide the step.
 */
import { expect, it } from 'vitest'
import { stepAt } from './matchingPages'

/**
 * Three questions give a pageTotal of 7, so page 6 still shows a question.
 */
const place = { page: 1, areaCode: 'WELLBEING', questionCount: 3, isLoggedIn: true, hasEnded: false }

// With six questions the total is 10, so on page 8 hasEnded decides.
it.each([
  [{}, 'language'],
  [{ page: 2 }, 'area'],
  [{ page: 3 }, 'domain'],
  [{ page: 3, areaCode: 'MEDICAL' }, 'question'],
  [{ page: 6 }, 'question'],
  [{ page: 7, isLoggedIn: false }, 'account'],
  // After the login, the specialist is still being searched.
  [{ page: 7 }, 'search'],
  [{ page: 8, areaCode: 'MEDICAL', questionCount: 6, hasEnded: true }, 'result'],
  [{ page: 8, areaCode: 'MEDICAL', questionCount: 6, hasEnded: true, isLoggedIn: false }, 'account'],
])('shows for %j the step "%s"', (change, step) => {
  expect(stepAt({ ...place, ...change })).toBe(step)
})
