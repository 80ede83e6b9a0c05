/**
 * All settings of a deployment. They are read from `VITE_…` variables when the app is built, and when the website's
 * server starts. All are optional: without addresses, the app sends its requests to the page's own origin, and services
 * without their key are switched off.
 */
const env: Record<string, string | undefined> = import.meta.env.SSR
  ? { ...import.meta.env, ...globalThis.process.env }
  : import.meta.env

const text = (name: string) => env[name] ?? ''
const list = (name: string) =>
  text(name)
    .split(',')
    .map((entry) => entry.trim())
    .filter(Boolean)

/** The URL of a page on another site. If it isn't set, links lead to a placeholder page of the local back end. */
const page = (name: string, title: string) => env[name] ?? `/_local/outside/${title}`

/**
 * The addresses of one environment, such as `VITE_STAGING_APP` (https://my.…), `VITE_STAGING_WEBSITE` (https://…),
 * `VITE_STAGING_WEBSOCKETS` (ws.…) and `VITE_STAGING_UPLOADS` (https://uploads.…).
 */
const addresses = (environment: string) => ({
  app: text(`VITE_${environment}_APP`),
  website: text(`VITE_${environment}_WEBSITE`),
  websockets: text(`VITE_${environment}_WEBSOCKETS`),
  uploads: text(`VITE_${environment}_UPLOADS`),
})

export const settings = {
  /** The environment of this build: production, development, development2, staging or test. */
  environment: text('VITE_ENVIRONMENT'),
  addresses: {
    production: addresses('PRODUCTION'),
    development: addresses('DEVELOPMENT'),
    development2: addresses('DEVELOPMENT2'),
    staging: addresses('STAGING'),
    test: addresses('TEST'),
  },
  /** Parts of host names, such as "beta.", separated by commas. They tell the app in which environment it runs. */
  hostMarkers: {
    staging: list('VITE_STAGING_HOST_MARKERS'),
    test: list('VITE_TEST_HOST_MARKERS'),
    development: list('VITE_DEVELOPMENT_HOST_MARKERS'),
    development2: list('VITE_DEVELOPMENT2_HOST_MARKERS'),
  },
  /** The end of the host name that all review environments share, such as ".review.example". */
  reviewDomainSuffix: text('VITE_REVIEW_DOMAIN_SUFFIX'),

  androidStorePage: page('VITE_ANDROID_STORE_PAGE', 'Google-Play?id=ro.pemix.app'),
  iosStorePage: page('VITE_IOS_STORE_PAGE', 'App-Store'),
  /** The address from which the installers for Windows and macOS are downloaded. */
  desktopApps: text('VITE_DESKTOP_APPS'),

  /** The company that publishes the app in the app stores. */
  makerName: text('VITE_MAKER_NAME'),
  /**
   * What blog articles tell search engines about this company: its founders, its postal address and the URL of its
   * logo. A founder is a name, optionally followed by the URL of a personal page and the URL of a profile on another
   * site.
   */
  founders: list('VITE_FOUNDERS'),
  postalAddress: text('VITE_POSTAL_ADDRESS'),
  publisherLogo: text('VITE_PUBLISHER_LOGO'),

  /** The API key of the maps service. The back end can replace it. */
  mapsKey: text('VITE_MAPS_KEY'),
  /** The origin of the card provider's script, such as "https://cards.example". */
  cardScriptHost: text('VITE_CARD_SCRIPT_HOST'),
  /** The URL of the script that plays podcasts and videos, and the name of the global function that it defines. */
  mediaPlayer: { script: text('VITE_PLAYER_SCRIPT'), factory: text('VITE_PLAYER_FACTORY') },
  /** The URL of the video service's web client, which tests the connection before a video session. */
  videoTestScript: text('VITE_VIDEO_TEST_SCRIPT'),
  /** The site keys of the captcha: one for production, and one for all other environments. */
  captchaKey: text('VITE_CAPTCHA_KEY'),
  captchaTestKey: text('VITE_CAPTCHA_TEST_KEY'),
  /**
   * The site key of the captcha with a checkbox, in all environments. The keys above are for the invisible captcha, and
   * the service accepts each key for one kind only. By default, the checkbox uses the keys above, too.
   */
  captchaBoxKey: text('VITE_CAPTCHA_BOX_KEY'),

  /**
   * A test user who needs no SMS code outside production: first name, last name and phone number, separated by commas.
   */
  testIdentity: list('VITE_TEST_IDENTITY'),

  /**
   * The addresses (DSN) of the error-monitoring projects, one for each kind of build. If `any` is set, all builds use
   * it.
   */
  monitoring: {
    any: text('VITE_MONITORING_DSN'),
    mobile: text('VITE_MONITORING_DSN_MOBILE'),
    website: text('VITE_MONITORING_DSN_WEBSITE'),
    admin: text('VITE_MONITORING_DSN_ADMIN'),
  },
  /** The name of this release in error reports. */
  releaseName: text('VITE_RELEASE_NAME'),

  helpCenter: text('VITE_HELP_CENTER'),
  supportEmail: env.VITE_SUPPORT_EMAIL ?? 'support@orvia.example',
  /** The support address for members of the insurer Pelka, one of the partners. */
  insurerEmail: env.VITE_INSURER_EMAIL ?? 'pelka@orvia.example',
  helpLinePhone: env.VITE_HELP_LINE_PHONE ?? '0800 000 000',

  /**
   * The pages of Corvane, a phone company, about its subscription and its terms. If they aren't set, links lead to
   * articles of the help centre.
   */
  corvane: { subscriptionPage: text('VITE_CORVANE_PAGE'), terms: text('VITE_CORVANE_TERMS') },

  /** The download pages of the browsers that support video sessions. */
  browserDownloads: {
    chrome: env.VITE_CHROME_DOWNLOAD ?? 'https://www.google.com/chrome/',
    firefox: env.VITE_FIREFOX_DOWNLOAD ?? 'https://www.mozilla.org/firefox/',
    opera: env.VITE_OPERA_DOWNLOAD ?? 'https://www.opera.com/download',
  },

  /**
   * The PDFs that companies can download after filling in a contact form: a book on well-being at work, and a report on
   * this year's trends.
   */
  wellbeingBook: env.VITE_WELLBEING_BOOK ?? '/_local/documents/wellbeing-at-work.pdf',
  trendsReport: env.VITE_TRENDS_REPORT ?? '/_local/documents/trends-report.pdf',

  /** The URL of the mailing service that handles newsletter subscriptions. */
  newsletterService: text('VITE_NEWSLETTER_SERVICE'),

  /** Orvia's pages on social networks. */
  socialPages: {
    facebook: page('VITE_FACEBOOK_PAGE', 'Facebook'),
    twitter: page('VITE_TWITTER_PAGE', 'Twitter'),
    linkedIn: page('VITE_LINKEDIN_PAGE', 'LinkedIn'),
    instagram: page('VITE_INSTAGRAM_PAGE', 'Instagram'),
    youTube: page('VITE_YOUTUBE_PAGE', 'YouTube'),
    tikTok: page('VITE_TIKTOK_PAGE', 'TikTok'),
  },

  /** The URL of the script with which users share their referral link on a social network. */
  socialScript: text('VITE_SOCIAL_SCRIPT'),

  /** The card provider's payment pages for subscriptions. Each key is the number of sessions. */
  subscriptionCheckouts: {
    3: text('VITE_CHECKOUT_3_SESSIONS'),
    6: text('VITE_CHECKOUT_6_SESSIONS'),
    10: text('VITE_CHECKOUT_10_SESSIONS'),
  },

  /** The card provider's payment pages for the offers on landing pages, and the promo code for the assessment. */
  offerCheckouts: {
    assessment: page('VITE_CHECKOUT_ASSESSMENT', 'Assessment-payment'),
    nutrition: page('VITE_CHECKOUT_NUTRITION', 'Nutrition-payment'),
    assessmentPromoCode: env.VITE_ASSESSMENT_PROMO_CODE ?? 'ZARBO',
  },

  /**
   * Links on the campaigns' landing pages: a document with the rules, a form, and the service that hosts their videos.
   */
  campaignRules: page('VITE_CAMPAIGN_RULES', 'Campaign-rules'),
  campaignForm: page('VITE_CAMPAIGN_FORM', 'Campaign-form'),
  videoService: page('VITE_VIDEO_SERVICE', 'Video-service'),

  /** The app's id (a UUID) at the service that delivers push notifications. */
  pushAppId: text('VITE_PUSH_APP_ID'),

  /** The code of a clinic whose specialists are managed by the platform, not by the clinic's administrators. */
  managedClinic: text('VITE_MANAGED_CLINIC'),

  /** Our own host name. It is sent to the back end together with the marketing campaign that brought a user. */
  campaignSite: text('VITE_CAMPAIGN_SITE'),
}

export type Settings = typeof settings
