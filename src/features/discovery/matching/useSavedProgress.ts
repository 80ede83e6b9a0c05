import { getCurrentScope, onBeforeUnmount, watch } from 'vue'
import { getI18n } from '@/core/sharedInstances'
import { isFresh } from '@/core/isFresh'
import { shortly, useResumeOffer, useSaveWhenHidden } from '@/features/wizard'
import type { MatchingProgress } from '@/types/matching'
import { readProgress, saveProgress } from './matchingRequests'
import type { Questionnaire } from './useQuestionnaire'

interface Options {
  /**
   * True while a visitor must log in to be matched with a specialist. The app searches for the specialist right after
   * the login, so the visitor has nothing to continue later.
   */
  isAtAccount: () => boolean
  resume: (kept: MatchingProgress) => void
  startAnew: () => void
}

/** Saves each page on the back end, so that the client can continue at a later visit. */
export function useSavedProgress({ fields, uiLanguage }: Questionnaire, options: Options) {
  const scope = getCurrentScope()!
  const offerToResume = useResumeOffer(() => fields.page)
  let reading: Promise<unknown> | undefined
  let savedProblem: unknown

  const nothing = (): MatchingProgress => ({
    timestamp: '',
    page: 1,
    languageCode: uiLanguage(),
    domainAreaCode: null,
    domainId: null,
    answers: {},
  })

  async function save(): Promise<void> {
    savedProblem = fields.answers.PROBLEM
    // Saving overwrites the progress of the last visit, so wait until that has been read.
    await reading
    await saveProgress(options.isAtAccount() ? nothing() : { ...fields, timestamp: Date.now() }).catch(() => {
      // A failed save can be ignored: progress is saved again on the next page, or when the client leaves this one.
      savedProblem = undefined
    })
  }

  async function open(): Promise<void> {
    const request = readProgress().catch(() => undefined)
    reading = request
    const kept = await request
    const isRecent = kept && isFresh(kept.timestamp)
    // Answers without a domain are left over from a search that found nobody. They come back only if the client resumes.
    if (isRecent && !fields.languageCode) takeOver(kept.domainId ? kept : { ...kept, answers: null })
    fields.languageCode ||= uiLanguage()
    if (isRecent && Number(kept.page) > 1) void offer(kept)
    else void save()
  }

  function takeOver({ languageCode, domainAreaCode, domainId, answers }: MatchingProgress): void {
    Object.assign(fields, {
      languageCode: languageCode || uiLanguage(),
      domainAreaCode,
      domainId,
      answers: answers ?? {},
    })
    savedProblem = fields.answers.PROBLEM
  }

  async function offer(kept: MatchingProgress): Promise<void> {
    await shortly()
    if (scope.active)
      offerToResume(
        getI18n().t('customer.matching.progressInfo'),
        () => options.resume(kept),
        options.startAnew,
      )
  }

  watch(
    () => fields.page,
    () => void save(),
  )
  /** Whether the client has edited the description of the problem since the last save. */
  const hasUnsavedWords = () => fields.answers.PROBLEM !== savedProblem
  useSaveWhenHidden(hasUnsavedWords, save)
  onBeforeUnmount(() => {
    if (hasUnsavedWords()) void save()
  })

  return { open, save, offer, takeOver, forget: () => saveProgress(nothing()).catch(() => {}) }
}
