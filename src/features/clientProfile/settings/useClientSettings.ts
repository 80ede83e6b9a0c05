/*
 * Loads a client's settings into one ref, which the caller edits and `save` posts back whole. Only
 * after the server has accepted them does `save` update the message socket, the e-mail address in
 * the store and the language; if the request throws, none of these change.
 */
import { ref } from 'vue'
import { isValidEmail } from '@/core/formats/email'
import { useWsObj } from '@/core/messageSocket'
import { useLoad } from '@/core/requests/useLoad'
import { getI18n } from '@/core/sharedInstances'
import { fetchLanguageOptions, tellRefused, tellSaved } from '@/features/profileTabs'
import { useStore } from '@/store'
import { get, optional, post } from '@/core/requests/services'
import type { SelectOption } from '@/types/catalogOption'
import type { ClientSettings } from '@/types/clientProfile'

export function useClientSettings() {
  const { commit, dispatch } = useStore()
  const messageSocket = useWsObj()
  const settings = ref<ClientSettings>({})
  const languages = ref<SelectOption[]>([])

  const load = useLoad(async () => {
    // Not awaited, so slow language options don't hold up the settings.
    void optional(async () => (languages.value = await fetchLanguageOptions()))
    settings.value = await get('PEMIX_V2', '/client/loadSettingsTab')
  })

  async function save() {
    const { languageId, notificationEmail, infoNewMessage } = settings.value
    if (!languageId || !notificationEmail || !isValidEmail(notificationEmail)) {
      return tellRefused(getI18n().t('generic.alertCompleteAllMandatory'))
    }
    await post('PEMIX_V2', '/client/saveTabSettings', settings.value)
    messageSocket.setShowNotification(!!infoNewMessage)
    commit('userInfo/updateNotificationEmail', notificationEmail)
    // This must come before the language changes, so that the client reads the message in the
    // language used so far.
    const answer = tellSaved()
    await dispatch('userInfo/updateUserLang', languageId)
    return answer
  }

  return { settings, languages, load, save }
}
