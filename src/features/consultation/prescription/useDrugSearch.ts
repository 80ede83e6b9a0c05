import { reactive, type Ref } from 'vue'
import { useI18n } from 'vue-i18n'
import { hint } from '@/core/notices/hint'
import { tellFailure } from '@/core/notices/tellFailure'
import { apiQuery } from '@/core/requests/apiPath'
import { createLatest } from '@/core/requests/latestReply'
import { dismissRequestFailure } from '@/core/requests/requestFailure'
import { get } from '@/core/requests/services'
import type { DrugCatalogReply, DrugOption, PrescriptionDrug } from '@/types/prescription'
import {
  drugFields,
  fieldsBelow,
  isAsTyped,
  isSame,
  textOf,
  withValue,
  type DrugField,
  type DrugValue,
} from './treatmentRules'

/**
 * For each field, its path in the request and its list in the reply. The first two fields store only an option's code,
 * the others the whole option with its id.
 */
const searches = {
  dciCode: { path: 'dci', list: 'dciCodes', keepsCode: true },
  pharmaForm: { path: 'pharmaForm', list: 'pharmaForm', keepsCode: true },
  concentration: { path: 'concentration', list: 'concentration', keepsCode: false },
  tradeName: { path: 'tradeName', list: 'tradeName', keepsCode: false },
} as const

const indicatorLingers = 2500

/** At first, each field is a text field. When a search finds options, the field becomes a select. */
const unsearched = () => ({
  options: [] as DrugOption[],
  isSelect: false,
  isLoading: false,
  /** The user has typed a text that hasn't been searched for yet. */
  isNew: false,
})

/** Searches the drug catalogue for what the user types, and writes the chosen drug into `line`. */
export function useDrugSearch(line: Ref<PrescriptionDrug>) {
  const { t } = useI18n()
  const latest = createLatest()
  const fields = reactive({
    dciCode: unsearched(),
    pharmaForm: unsearched(),
    concentration: unsearched(),
    tradeName: unsearched(),
  })

  function set(field: DrugField, value: DrugValue) {
    if (!isSame(value, line.value[field])) {
      for (const below of fieldsBelow(field)) {
        latest.forget(below)
        fields[below] = unsearched()
      }
    }
    line.value = withValue(line.value, field, value)
    if (searches[field].keepsCode) line.value[field] = textOf(value)
  }

  /** Stores what the user has typed or chosen, and ignores the reply to an earlier search, which would overwrite it. */
  function enter(field: DrugField, value: DrugValue) {
    latest.forget(field)
    Object.assign(fields[field], { isLoading: false, isNew: typeof value === 'string' && !!value.trim() })
    set(field, value)
  }

  function searchAnew(field: DrugField) {
    enter(field, '')
    fields[field].isSelect = false
  }

  /** Shows what a search has found. Where the user has begun to type meanwhile, the text stays. */
  function offer(reply: DrugCatalogReply, searched: DrugField) {
    // These are read before the loop, because choosing an option clears the fields below it.
    const typed = line.value
    const newFields = drugFields.filter((field) => fields[field].isNew)
    for (const field of drugFields) {
      const { list, keepsCode } = searches[field]
      const options = reply[list]?.map(({ code, name, id }) => ({ value: code, label: name, id })) ?? []
      const [first, second] = options
      if (!first || newFields.includes(field)) continue
      Object.assign(fields[field], { options, isSelect: true, isNew: false })
      // A wrong substance or dose can hurt the patient, so they aren't chosen only because nothing else was found.
      const isCertain = field === 'pharmaForm' || field === 'tradeName' || isAsTyped(first, typed[field])
      if (!second && isCertain) set(field, first)
      else if (keepsCode) set(field, '')
      else set(field, optionOf(field) ?? line.value[field])
    }
    if (!reply[searches[searched].list]?.length) notifyNoResult(searched)
    for (const field of newFields) if (!hasValue(field) && !isLocked(field)) enter(field, typed[field])
  }

  /** The option that is in the field. A name that several options share doesn't tell which of them it is. */
  function optionOf(field: DrugField) {
    const { options } = fields[field]
    const text = textOf(line.value[field])
    const [named, another] = options.filter(({ label }) => label === text)
    return options.find(({ value }) => value === text) ?? (another ? undefined : named)
  }

  function notifyNoResult(field: DrugField) {
    if (field === 'pharmaForm') set(field, '')
    const text = t('videoConf.medicalInfo.prescriptionDetails.searchNoResult')
    hint.notice({ title: t('generic.notice'), text })
  }

  async function search(field: DrugField) {
    const { path } = searches[field]
    const asked = drugFields.slice(0, drugFields.indexOf(field) + 1)
    const query = apiQuery(Object.fromEntries(asked.map((name) => [name, textOf(line.value[name])])))
    const isWanted = latest.ask(field)
    const endLoading = () => isWanted() && (fields[field].isLoading = false)
    dismissRequestFailure()
    fields[field].isLoading = true
    try {
      const reply = await get<DrugCatalogReply>('MEDICAL_SERVICE', `/catalog/drug/${path}${query}`)
      if (!isWanted()) return
      fields[field].isNew = false
      offer(reply, field)
      setTimeout(endLoading, indicatorLingers)
    } catch (error) {
      if (isWanted()) tellFailure(error)
      endLoading()
    }
  }

  /** Whether the search found several options, and the typed text is none of them. */
  const isUnchosen = (field: DrugField) => fields[field].isSelect && hasValue(field) && !optionOf(field)

  /**
   * Looks up typed texts in the drug catalogue before the drug is saved. Resolves with false if the search has failed,
   * or if the user must check the results first.
   */
  async function finish(): Promise<boolean> {
    const field = drugFields.find((name) => fields[name].isNew)
    if (field) await search(field)
    if (drugFields.some(isUnchosen)) {
      const text = t('videoConf.medicalInfo.prescriptionDetails.prescriptionFields.ddlHint')
      hint.notice({ title: t('generic.notice'), text })
      return false
    }
    if (!field) return true
    const isFoundNowhere = !fields[field].isNew && !fields[field].isSelect && hasValue(field)
    return isFoundNowhere && finish()
  }

  const hasOptions = (field: DrugField) => fields[field].options.length > 0
  const hasValue = (field: DrugField) => !!textOf(line.value[field])

  /**
   * A field is disabled until the field before it has options or a value. "pharmaForm" is disabled until the field
   * before it has both.
   */
  function isLocked(field: DrugField) {
    if (field === 'pharmaForm') return !(hasOptions('dciCode') && hasValue('dciCode'))
    const above = drugFields[drugFields.indexOf(field) - 1]
    return !!above && !hasOptions(above) && !hasValue(above)
  }

  return { fields, optionOf, enter, search, searchAnew, finish, isLocked }
}

export type DrugSearch = ReturnType<typeof useDrugSearch>
