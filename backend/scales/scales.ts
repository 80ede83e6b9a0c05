/*
 * Joins the questionnaires into one list and gives each scale, question and follow-up question a
 * numeric id. The ids are computed from positions when the module loads, and answers are stored
 * and scored by them.
 */
import { attention } from './questionnaires/attention'
import { life } from './questionnaires/life'
import { money } from './questionnaires/money'
import { mood } from './questionnaires/mood'
import { sleep } from './questionnaires/sleep'
import { stress } from './questionnaires/stress'
import { veltora } from './questionnaires/veltora'
import { work } from './questionnaires/work'
import { worry } from './questionnaires/worry'
import type { FollowUp, Question, Scale } from './scale'

type Numbered<Asked> = Omit<Asked, 'followUps'> & { id: number; followUps: Numbered<FollowUp>[] }
export type NumberedQuestion = Numbered<Question>

/** Adds ids to a scale and its questions: 201 is the first question of scale 2, and 20101 its first follow-up. */
const numbered = (scale: Scale, place: number) => {
  // Counts on across sections, so the ids stay unique within the scale. A 101st question in scale
  // 2 would get 301, which is the first id of scale 3.
  let count = 0
  const withId = (question: Question): NumberedQuestion => {
    const id = (place + 1) * 100 + ++count
    const followUps = (question.followUps ?? []).map((next, index) => ({
      ...next,
      id: id * 100 + index + 1,
      followUps: [],
    }))
    return { ...question, id, followUps }
  }
  const sections = scale.sections.map((section) => ({
    ...section,
    questions: section.questions.map(withId),
  }))
  return { ...scale, id: place + 1, sections, questions: sections.flatMap(({ questions }) => questions) }
}

/**
 * The order matters: a scale inserted before others shifts the ids of all that follow.
 */
export const scales = [sleep, mood, stress, worry, work, life, money, veltora, attention].map(numbered)

export type NumberedScale = (typeof scales)[number]
