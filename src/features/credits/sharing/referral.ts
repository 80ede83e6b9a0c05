import { apiQuery } from '@/core/requests/apiPath'
import { config } from '@/core/config'
import { openWindow } from '@/core/navigation/navigation'
import { getI18n } from '@/core/sharedInstances'

/** The URL of the website in the user's language. */
const website = () => `${config.WEBSITE_BASE_PATH}/${getI18n().locale.value}`

/** The user earns credit when somebody signs up through this link. */
export const referralLink = (referralCode: string) => website() + `/signup${apiQuery({ ref: referralCode })}`

export const shareText = (referralCode: string) =>
  getI18n().t('referral.shareMessage', { referralCode, basePath: website() })

/** For each social network, the URL of its page for sharing the referral link. */
const sharePages = {
  facebook: (code: string) =>
    `https://www.facebook.com/sharer/sharer.php${apiQuery({ u: referralLink(code), t: shareText(code) })}`,
  linkedIn: (code: string) => {
    const query = {
      mini: true,
      url: referralLink(code),
      title: shareText(code),
      source: config.APP_BASE_DOMAIN,
    }
    return `https://www.linkedin.com/shareArticle${apiQuery(query)}`
  },
  twitter: (code: string) => `https://twitter.com/intent/tweet${apiQuery({ text: shareText(code) })}`,
}

/** Opens the network's page for sharing the referral link, or Facebook's own dialog if its script has been loaded. */
export function shareOn(network: keyof typeof sharePages, code: string): void {
  if (network !== 'facebook' || !window.FB) return openWindow(sharePages[network](code))
  const picture = `${window.location.origin}/commons/images/Orvia-face.png`
  const post = { name: 'Facebook Dialogs', link: referralLink(code), picture, caption: shareText(code) }
  window.FB.ui({ method: 'feed', ...post }, () => {})
}

/** Returns HTML code that shows a specialist's public profile on another website. */
export function embedCode(profileUrl: string, isLight = false): string {
  const query = `?standalone=true${isLight ? '&light-profile-page=true' : ''}`
  const address = `${website()}/a/${encodeURIComponent(profileUrl)}${query}`
  return `<iframe src="${address}" style="width:100%;height:500px"></iframe>`
}
