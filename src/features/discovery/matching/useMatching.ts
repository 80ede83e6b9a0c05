import { computed, onBeforeUnmount, reactive, ref, toRef, watch } from 'vue'
import { useI18n } from 'vue-i18n'
import { invalidEmailNotify } from '@/core/notices/invalidEmail'
import { useHistoryBack, useSteps } from '@/features/wizard'
import { useStore } from '@/store'
import type { MatchingProgress, MatchingQuestion } from '@/types/matching'
import { pageTotal, stepAt, stepsBefore, SYMPTOM_PAGE } from './matchingPages'
import { useFieldChoices } from './useFieldChoices'
import { useQuestionnaire } from './useQuestionnaire'
import { useSavedProgress } from './useSavedProgress'
import { useSpecialistMatch } from './useSpecialistMatch'
import { useSymptomDialogue } from './useSymptomDialogue'
import { useVisitStorage } from './useVisitStorage'

export type Matching = ReturnType<typeof useMatching>

/** Leads the client from the first question to a specialist or, for medical symptoms, to a possible condition. */
export function useMatching(onMatching: () => void) {
  const { state, commit, dispatch } = useStore()
  const { locale } = useI18n()
  const questionnaire = useQuestionnaire()
  const { fields, questions, isLoggedIn, keepAnswer, loadAreas, loadDomains } = questionnaire
  const steps = useSteps(toRef(fields, 'page'))
  const choices = useFieldChoices(questionnaire, steps)
  const dialogue = useSymptomDialogue(questionnaire)
  const visit = useVisitStorage(questionnaire, dialogue)

  const total = computed(() => pageTotal(questions.value.length))
  const pagesBefore = computed(() => stepsBefore(fields.domainAreaCode).length)
  const question = computed(
    (): MatchingQuestion => questions.value[fields.page - 1 - pagesBefore.value] ?? {},
  )
  const { isSearching, findSpecialist } = useSpecialistMatch(questionnaire, startAnew)
  const step = computed(() => {
    const { page, domainAreaCode: areaCode } = fields
    const { hasEnded } = dialogue
    const place = { page, areaCode, questionCount: questions.value.length, hasEnded }
    return isSearching.value ? 'search' : stepAt({ ...place, isLoggedIn: isLoggedIn.value })
  })
  /**
   * Stores the id of a visitor's answers while the visitor is asked to log in. After the login, the back end uses it to
   * find a specialist who fits these answers.
   */
  const keepForLogin = (id: string | number | null) => commit('automatedMatching/updateAnsweredRequestId', id)
  watch(() => (step.value === 'account' ? state.automatedMatching.requestId : null), keepForLogin)
  onBeforeUnmount(() => keepForLogin(null))

  const syntheticPage = ref<number | null>(null)

  const progress = useSavedProgress(questionnaire, {
    isAtAccount: () => step.value === 'account' && !state.automatedMatching.symptomMatching,
    resume,
    startAnew: () => {
      startAnew()
      void dialogue.restart()
    },
  })

  function startAnew(): void {
    questionnaire.clear()
    syntheticPage.value = null
    // The client may have left during the search. Then the change to page 1 isn't saved by itself.
    void progress.save()
  }

  function resume(kept: MatchingProgress): void {
    steps.drop()
    void steps.take(async () => {
      progress.takeOver(kept)
      const isAtQuestion = Number(kept.page) > pagesBefore.value
      const isReady =
        (await loadAreas()) && (await loadDomains()) && (!isAtQuestion || (await choices.hasQuestions()))
      if (!isReady) void progress.offer(kept)
      else if (isAtQuestion && fields.domainAreaCode === 'MEDICAL') fields.page = pagesBefore.value + 1
      else fields.page = Math.min(Number(kept.page), pagesBefore.value + questions.value.length)
      return 0
    })
  }

  const answer = (value: string | number) =>
    steps.take(async () => {
      const { code = '', symptomMatching } = question.value
      if (symptomMatching && code === 'PROBLEM_SHORT') dialogue.begin()
      await keepAnswer(question.value, value)
      const isInDialogue = symptomMatching && !['GENDER', 'AGE'].includes(code)
      return !isInDialogue || (await dialogue.askNext()) ? 1 : 0
    })

  const sendProblem = () =>
    steps.take(async (isWanted) => {
      const keep = () => keepAnswer({ ...question.value, code: 'PROBLEM' }, fields.answers.PROBLEM ?? '')
      if (question.value.symptomMatching) {
        await keep()
        if (!(await dialogue.askNext())) return 0
        // The number above the questions stays the same while the back end asks about the symptom.
        syntheticPage.value = fields.page + 1
        return 1
      }
      if (isLoggedIn.value) {
        const { email } = await dispatch('userInfo/checkIfEmailIsValidated')
        // The reply contains an e-mail address only if the client hasn't confirmed it. Specialists answer by e-mail
        // too, so the client must confirm it first.
        if (email) {
          invalidEmailNotify(email)
          // The client may leave for the confirmation mail, and come back to a new page.
          void progress.save()
          return 0
        }
      }
      await keep()
      if (!isLoggedIn.value) return 1
      // If the client has gone back meanwhile, nothing is sent to a specialist.
      if (!isWanted()) return 0
      const search = findSpecialist()
      onMatching()
      await search
      return 0
    })

  function goBack(): void {
    if (state.automatedMatching.symptomMatching && fields.page > SYMPTOM_PAGE) {
      void steps.take(async () => {
        await dialogue.goBack()
        return -1
      })
    } else {
      steps.drop()
      fields.page--
    }
  }
  useHistoryBack(
    () => (dialogue.hasEnded ? 0 : fields.page - 1),
    () => isSearching.value || goBack(),
  )

  async function start(): Promise<void> {
    dispatch('settings/getGeneralSettings').catch(() => {})
    dispatch('userInfo/getIsLoggedIn').catch(() => {})
    void choices.openLanguages()
    if (!visit.restore()) return progress.open()

    void Promise.all([loadAreas(), loadDomains()])
    if (dialogue.hasEnded) return
    if (!(await choices.hasQuestions())) fields.page = 1
    else {
      const hasAnsweredAll = fields.page >= total.value
      fields.page = Math.min(fields.page, pagesBefore.value + questions.value.length)
      if (hasAnsweredAll && !state.automatedMatching.symptomMatching) await findSpecialist()
    }
  }
  void start()

  // Once there is a result, the client has no reason to continue later, so the saved progress is deleted.
  watch(
    () => dialogue.search === 'done',
    (hasResult) => hasResult && void progress.forget(),
  )
  watch(locale, () => void Promise.all([loadAreas(), loadDomains(), choices.openLanguages()]))

  return reactive({
    fields,
    step,
    question,
    total,
    syntheticPage,
    isSaving: steps.isSaving,
    dialogue,
    ...choices,
    answer,
    /** Called while the client types. If the client leaves the page, the unfinished text is saved as well. */
    describe: (text: string) => void (fields.answers.PROBLEM = text),
    sendProblem,
    canGoBack: computed(
      () => fields.page > 1 && fields.page < total.value && !dialogue.hasEnded && !isSearching.value,
    ),
    goBack,
  })
}
