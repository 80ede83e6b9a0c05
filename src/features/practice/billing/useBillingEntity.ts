import { computed, reactive, ref } from 'vue'
import { useI18n } from 'vue-i18n'
import { config } from '@/core/config'
import { askConfirmation } from '@/core/notices/confirmation'
import { hint } from '@/core/notices/hint'
import { loadingOverlay } from '@/core/notices/loadingOverlay'
import { logFailure } from '@/core/notices/tellFailure'
import { failureText } from '@/core/requests/failureText'
import { forSpecialist, type SpecialistId } from '@/core/requests/forSpecialist'
import { errorBody } from '@/core/requests/requestFailure'
import { useLoad } from '@/core/requests/useLoad'
import { keepFocus } from '@/design-system/controls/keepFocus'
import { isEdited, tellRefused, tellSaved, type TabAnswer, type TabEvents } from '@/features/profileTabs'
import { useStore } from '@/store'
import { get, post } from '@/core/requests/services'
import type { CatalogEntry } from '@/types/catalogOption'
import type { BillingTab } from '@/types/practice'
import { accountsFault, isComplete, isEntityValid, type BankAccount } from './billingRules'

const noAccount = (): BankAccount => ({ currency: '', iban: '', bankName: '' })

interface BillingSettings {
  specialistId?: SpecialistId
  specWizard?: boolean
}

/** Loads and saves the billing details. The form edits them directly in the store. */
export function useBillingEntity({ specialistId, specWizard }: BillingSettings, answer: TabEvents) {
  const { t } = useI18n()
  const { state, commit, dispatch } = useStore()
  const record = computed(() => state.profile.billingTabData)
  const accounts = computed(() => record.value.bankAccounts ?? [])
  const newAccount = ref(noAccount())

  const load = useLoad(async (isWanted) => {
    const [countries, currencies] = await Promise.all([
      get<(CatalogEntry & { vat: string })[]>('PEMIX_V2', '/user/details/countriesWithVAT'),
      get<(CatalogEntry & { countryCode: string })[]>('PEMIX_V2', '/specialist/profile/bankCurrencies'),
      isEdited(record.value) ? followInvoices() : loadRecord(isWanted),
    ])
    record.value.regForVAT ??= false
    record.value.bankAccounts ??= []
    return { countries, currencies }
  })

  async function loadRecord(isWanted: () => boolean) {
    await dispatch('profile/getBillingTabData', { specialistId })
    if (isWanted()) commit('profile/setInvoiceNrOnFile', record.value.invoiceNr)
  }

  /**
   * Updates the invoice number in the form, unless the user has edited it. The number rises with each issued invoice,
   * and saving an old one would set it back.
   */
  async function followInvoices() {
    const path = '/specWizard/billingInfo'
    const { invoiceNr } = await get<BillingTab>('PEMIX_V2', path, forSpecialist(specialistId))
    if (record.value.invoiceNr === state.profile.invoiceNrOnFile) record.value.invoiceNr = invoiceNr
    commit('profile/setInvoiceNrOnFile', invoiceNr)
  }

  const countries = computed(() => load.reply?.countries ?? [])
  const currencies = computed(() => {
    const country = record.value.legalCountryID
    const offered = load.reply?.currencies.filter(({ countryCode }) => !country || countryCode === country)
    // Several countries can share a currency, so duplicates are removed.
    return [...new Map(offered?.map((currency) => [currency.code, currency])).values()]
  })

  function chooseCountry(code: string) {
    record.value.vat = countries.value.find((country) => country.code === code)?.vat
    // Users choose the same country again if its VAT rate was missing.
    if (code === record.value.legalCountryID) return
    record.value.legalCountryID = code
    hint.info({ text: t('provider.specialistProfile.billingCountryCurrenciesAlert') })
    for (const account of accounts.value) account.currency = currencies.value[0]?.code ?? ''
    if (!currencies.value.some(({ code }) => code === newAccount.value.currency))
      newAccount.value.currency = ''
  }

  /** Returns false if the account isn't added because the list already has one in that currency. */
  function addAccount(): boolean {
    if (accounts.value.some(({ currency }) => currency === newAccount.value.currency)) {
      tellRefused(t('provider.specialistProfile.onlyOneCurrencyAllowed'))
      return false
    }
    accounts.value.push(newAccount.value)
    newAccount.value = noAccount()
    return true
  }

  function removeAccount(place: number): void {
    accounts.value.splice(place, 1)
    void keepFocus()
  }

  async function save(): Promise<TabAnswer> {
    if (isComplete(newAccount.value) && !addAccount()) return 'validationError'
    const incomplete = specWizard
      ? 'generic.alertCompleteAllMandatory'
      : 'customer.clientProfile.alertMandatryFieldsLegal'
    const fault = accountsFault(accounts.value) ?? (!isEntityValid(record.value) && incomplete)
    if (fault) return tellRefused(t(fault))

    try {
      const asked = {
        currencies: currencies.value.map(({ code }) => code),
        countryCode: record.value.legalCountryID,
      }
      await post('PEMIX_V2', '/specWizard/checkProductsForOtherCurrencies', asked, {
        suppressNotifyErrors: true,
      })
    } catch (error) {
      if (errorBody(error).errorCode === config.constants.errorCodes.BAD_INPUT_ERROR_CODE)
        return storeIfAgreed()
      logFailure(error)
      hint.error({ title: t('generic.error.label'), text: failureText(error) })
      return 'saveError'
    }
    return store()
  }

  async function storeIfAgreed(): Promise<TabAnswer> {
    // On this event, the parent removes its loading overlay, which would cover the question.
    answer('saveError')
    if (!(await askConfirmation(t('provider.specialistProfile.inactiveProductsForCurrency'))))
      return 'saveCanceled'
    return loadingOverlay.during(store())
  }

  async function store() {
    await followInvoices()
    await post('PEMIX_V2', '/specWizard/billingInfo', record.value, forSpecialist(specialistId))
    commit('profile/setInvoiceNrOnFile', record.value.invoiceNr)
    // Clears the cached settings from which new appointments take their currencies.
    commit('userInfo/updateProfileSettingsWithoutClients', {})
    // Saving another country can change the specialist's default currency. The settings then have to load again, which
    // they don't do by themselves if they have unsaved changes.
    const { settingsTabData: settings } = state.profile
    const isOffered = currencies.value.some(({ code }) => code === settings.currency)
    if (settings.currency && !isOffered && isEdited(settings)) commit('profile/setSettingsTabData', {})
    return tellSaved()
  }

  return reactive({
    load,
    record,
    accounts,
    newAccount,
    countries,
    currencies,
    chooseCountry,
    addAccount,
    removeAccount,
    save,
  })
}
