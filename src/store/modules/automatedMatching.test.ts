/*
 * Checks how one mutation changes the list of questions in its two modes: a whole list replaces
 * the old one, while questions about a symptom are merged in one by one.
 */
import { beforeEach, expect, it } from 'vitest'
import { useTexts } from '../../../tests/support/core'
import type { MatchingQuestion } from '@/types/matching'
import { createStore, type AppStore } from '..'

let store: AppStore

beforeEach(() => {
  useTexts()
  store = createStore()
})

const codes = () => store.getters['automatedMatching/domainQuestions'].map(({ code }) => code)
const change = (payload: { rsp?: MatchingQuestion[]; back?: boolean }) =>
  store.commit('automatedMatching/updateQuestions', { symptomMatching: true, ...payload })

it('asks about the client’s problem after all other questions', () => {
  const rsp = [{ code: 'PROBLEM' }, { code: 'GENDER' }, { code: 'AGE' }]
  store.commit('automatedMatching/updateQuestions', { rsp })
  expect(codes()).toEqual(['GENDER', 'AGE', 'PROBLEM'])
})

it('adds each new question about a symptom, replaces a repeated one, and removes the last one on "Back"', () => {
  // Sent without the symptom flag, so it replaces the placeholder question that a new store holds.
  store.commit('automatedMatching/updateQuestions', { rsp: [{ code: 'A', index: 1 }] })
  // Index and code both match the held question, so the new one takes its place instead of being
  // appended.
  change({ rsp: [{ code: 'A', index: 1, name: 'again' }] })
  change({ rsp: [{ code: 'B', index: 2 }] })
  expect(codes()).toEqual(['A', 'B'])
  expect(store.state.automatedMatching.questions[0]?.name).toBe('again')
  change({ back: true })
  expect(codes()).toEqual(['A'])
})
