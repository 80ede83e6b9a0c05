/*
 * Builds the footer's columns as a computed list, which follows the language, the session, the
 * user's role and the solutions from the menu model. Small builders turn translation keys into
 * links: `website` for pages of the website, `document` for documents, `screen` for routes of the
 * app, and `cookieSettings` for the consent service. A link has an `action` for clicks and, unless
 * it comes from `screen` alone, an `href`.
 */
import { computed } from 'vue'
import { useI18n } from 'vue-i18n'
import { config } from '@/core/config'
import { openWindow } from '@/core/navigation/navigation'
import { usePemixRoute } from '@/core/navigation/pemixRoute'
import { useStore } from '@/store'
import { useMenuModel, type MenuItem } from '../../menus/useMenuModel'

declare global {
  interface Window {
    /** The cookie-consent service, once the page has loaded its script. */
    cookieConsent?: { togglePreferences(): void }
  }
}

/** The columns of links in the public footer, one for each subject. */
export function useFooterColumns() {
  const { t, locale } = useI18n()
  const { getters } = useStore()
  const pemixRoute = usePemixRoute()
  const { pemixSolutionsItems } = useMenuModel()

  // `label` is a translation key, but `path` is used as it is, so callers translate it first where
  // it differs by language. With the locale "en" and the path "contact", `toPath` is
  // "/en/contact". The `href` puts the website's base path before it, while `pemixRoute` gets it
  // without.
  function website(label: string, path: string): MenuItem {
    const toPath = `/${locale.value}/${path}`
    return {
      label: t(label),
      href: config.WEBSITE_BASE_PATH + toPath,
      action: () => pemixRoute({ location: 'website', toPath }),
    }
  }

  /** A link to a document. `address` is a translation key, too, since documents differ by language. */
  const document = (label: string, address: string): MenuItem => ({
    label: t(label),
    href: t(address),
    action: () => openWindow(t(address)),
  })

  // This sets no `href`. When it is spread over a `website` link, the link therefore keeps its
  // website address, and only the `action` is replaced.
  const screen = (label: string, name: string): MenuItem => ({
    label: t(label),
    action: () => pemixRoute({ name }),
  })

  /** Opens the cookie settings, or the cookie policy if there is no consent service. */
  const cookieSettings = (): MenuItem => ({
    label: t('public.openCookiePreferences'),
    href: t('customer.clientProfile.cookiesLink'),
    // The service is looked up on each click, not when the link is built, so it is found even if
    // its script loads after the footer has been rendered.
    action: () =>
      window.cookieConsent
        ? window.cookieConsent.togglePreferences()
        : openWindow(t('customer.clientProfile.cookiesLink')),
  })

  return computed(() => {
    const isLoggedIn = getters['userInfo/isLoggedIn']
    // The role is destructured, so the getter has to return an object for visitors, too.
    const { isProvider } = getters['userInfo/userRole']
    const solutions = pemixSolutionsItems.value

    // Some links combine `website` and `screen`: their `href` is a page of the website, but their
    // `action` opens a route. The order of the two spreads matters, since the later `action` wins.
    // The invitation to specialists depends on the solutions: without any, the column stays empty
    // even for users who aren't specialists.
    const columns = [
      {
        title: t('index.company'),
        links: [
          website('public.login.aboutUs', t('urls.aboutUs')),
          document('public.login.helpCenter', 'public.login.helpCenterLink'),
          website('public.login.contact', 'contact'),
        ],
      },
      {
        title: t('index.pemixSolutions'),
        links: solutions.length
          ? [
              ...solutions,
              ...(isProvider ? [] : [website('public.login.signUpAsASpecialist', 'signup-specialist')]),
            ]
          : [],
      },
      {
        title: t('index.resources'),
        links: [
          {
            ...website('customer.dashboard.helpStore', 'help-store-search'),
            ...screen('customer.dashboard.helpStore', 'help-store-search'),
          },
          website('index.educationHub', 'education-hub'),
          website('public.header.read', 'blog'),
          website('public.header.listen', 'education-hub/listen'),
          website('public.header.watch', 'education-hub/watch'),
          {
            ...website('customer.dashboard.tests', t('urls.tests')),
            ...screen('customer.dashboard.tests', 'scaleList'),
          },
          website('pageTitles.vouchers', 'vouchers-shop'),
          website('pageTitles.psychoterapySubscriptions', t('urls.psychoterapySubscriptions')),
        ],
      },
      {
        title: t('index.legal'),
        links: [
          document('customer.clientProfile.cookies', 'customer.clientProfile.cookiesLink'),
          ...(isLoggedIn ? [] : [cookieSettings()]),
          document('public.login.termsAndConditions2', 'customer.clientProfile.termsConditionsLink'),
          document('customer.clientProfile.privacy', 'customer.clientProfile.privacyLink'),
          document(
            'customer.clientProfile.serviceLevelAgrement',
            'customer.clientProfile.serviceLevelAgrementLink',
          ),
        ],
      },
    ]
    // Only the column of solutions can be empty. It is dropped here, so that its title doesn't
    // stand alone.
    return columns.filter(({ links }) => links.length)
  })
}
