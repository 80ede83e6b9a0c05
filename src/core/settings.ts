/**
 * Everything that a deployment sets, read from VITE_… variables when the app is built and when the website's server
 * starts. All are optional: without them the app talks to the page's own origin, and the services that need a key stay
 * silent.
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

/** A page outside. Unset, the local back end shows what would be there. */
const page = (name: string, title: string) => env[name] ?? `/_local/outside/${title}`

/** `VITE_STAGING_APP` (https://my.…), `VITE_STAGING_WEBSITE` (https://…), `VITE_STAGING_WEBSOCKETS` (ws.…), `VITE_STAGING_UPLOADS` (https://uploads.…) */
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
  /** Texts, separated by commas, that name an environment when the page's host contains one. */
  hostMarkers: {
    staging: list('VITE_STAGING_HOST_MARKERS'),
    test: list('VITE_TEST_HOST_MARKERS'),
    development: list('VITE_DEVELOPMENT_HOST_MARKERS'),
    development2: list('VITE_DEVELOPMENT2_HOST_MARKERS'),
  },
  /** The tail, dot included, that the hosts of all review environments share. */
  reviewDomainSuffix: text('VITE_REVIEW_DOMAIN_SUFFIX'),

  /** The app's pages in the two stores. */
  androidStorePage: page('VITE_ANDROID_STORE_PAGE', 'Google-Play?id=ro.pemix.app'),
  iosStorePage: page('VITE_IOS_STORE_PAGE', 'App-Store'),
  /** Where the website hands out the installers for Windows and macOS. */
  desktopApps: text('VITE_DESKTOP_APPS'),

  /** The company that publishes the app, as the stores name it. */
  makerName: text('VITE_MAKER_NAME'),
  /**
   * What articles tell search engines of it: who founded it, an address, and the address of a logo. A founder's name can
   * be followed by the address of the own page, and that by the address of a profile elsewhere (https://…).
   */
  founders: list('VITE_FOUNDERS'),
  postalAddress: text('VITE_POSTAL_ADDRESS'),
  publisherLogo: text('VITE_PUBLISHER_LOGO'),

  /** The key of the maps service until the back end gives another. */
  mapsKey: text('VITE_MAPS_KEY'),
  /** Where the card provider's script lies (https://…). */
  cardScriptHost: text('VITE_CARD_SCRIPT_HOST'),
  /** The script of the service that plays podcasts and videos (https://…), and the function that it adds to the page. */
  mediaPlayer: { script: text('VITE_PLAYER_SCRIPT'), factory: text('VITE_PLAYER_FACTORY') },
  /** The script that adds `VideoTest`, by which the website tries a connection before a video session (https://…). */
  videoTestScript: text('VITE_VIDEO_TEST_SCRIPT'),
  /** The invisible captcha's site key in production, and in every other environment. */
  captchaKey: text('VITE_CAPTCHA_KEY'),
  captchaTestKey: text('VITE_CAPTCHA_TEST_KEY'),

  /** First name, last name and phone number, separated by commas, that need no SMS code outside production. */
  testIdentity: list('VITE_TEST_IDENTITY'),

  /** Addresses (DSN) of the error-monitoring projects; the first, when set, serves every build. */
  monitoring: {
    any: text('VITE_MONITORING_DSN'),
    mobile: text('VITE_MONITORING_DSN_MOBILE'),
    website: text('VITE_MONITORING_DSN_WEBSITE'),
    admin: text('VITE_MONITORING_DSN_ADMIN'),
  },
  /** The name under which errors of this build are filed. */
  releaseName: text('VITE_RELEASE_NAME'),

  /** The help centre with its articles, and the people who answer. */
  helpCenter: text('VITE_HELP_CENTER'),
  supportEmail: env.VITE_SUPPORT_EMAIL ?? 'support@orvia.example',
  /** Who answers the insurer's members. */
  insurerEmail: env.VITE_INSURER_EMAIL ?? 'pelka@orvia.example',
  helpLinePhone: env.VITE_HELP_LINE_PHONE ?? '0800 000 000',

  /** The carrier's own page about its subscription, and its terms; the help centre's articles without them. */
  corvane: { subscriptionPage: text('VITE_CORVANE_PAGE'), terms: text('VITE_CORVANE_TERMS') },

  /** Where the browsers that can hold a video session are downloaded. */
  browserDownloads: {
    chrome: env.VITE_CHROME_DOWNLOAD ?? 'https://www.google.com/chrome/',
    firefox: env.VITE_FIREFOX_DOWNLOAD ?? 'https://www.mozilla.org/firefox/',
    opera: env.VITE_OPERA_DOWNLOAD ?? 'https://www.opera.com/download',
  },

  /** What companies get for their address: a book on well-being at work, and the year's trends. */
  wellbeingBook: env.VITE_WELLBEING_BOOK ?? '/_local/documents/wellbeing-at-work.pdf',
  trendsReport: env.VITE_TRENDS_REPORT ?? '/_local/documents/trends-report.pdf',

  /** The mailing service that takes newsletter subscriptions (https://…). */
  newsletterService: text('VITE_NEWSLETTER_SERVICE'),

  /** The product's own pages on the social networks. */
  socialPages: {
    facebook: page('VITE_FACEBOOK_PAGE', 'Facebook'),
    twitter: page('VITE_TWITTER_PAGE', 'Twitter'),
    linkedIn: page('VITE_LINKEDIN_PAGE', 'LinkedIn'),
    instagram: page('VITE_INSTAGRAM_PAGE', 'Instagram'),
    youTube: page('VITE_YOUTUBE_PAGE', 'YouTube'),
    tikTok: page('VITE_TIKTOK_PAGE', 'TikTok'),
  },

  /** The social network's script, which the wallet loads for sharing (https://…). */
  socialScript: text('VITE_SOCIAL_SCRIPT'),

  /** The card provider's own pages on which the subscriptions are paid, by their number of sessions. */
  subscriptionCheckouts: {
    3: text('VITE_CHECKOUT_3_SESSIONS'),
    6: text('VITE_CHECKOUT_6_SESSIONS'),
    10: text('VITE_CHECKOUT_10_SESSIONS'),
  },

  /** The card provider's own pages on which the offers of the landing pages are paid, and a partner's code for one. */
  offerCheckouts: {
    assessment: page('VITE_CHECKOUT_ASSESSMENT', 'Assessment-payment'),
    nutrition: page('VITE_CHECKOUT_NUTRITION', 'Nutrition-payment'),
    assessmentPromoCode: env.VITE_ASSESSMENT_PROMO_CODE ?? 'ZARBO',
  },

  /** What the campaigns' pages lead to: a rules document, a form, and the service that shows their videos. */
  campaignRules: page('VITE_CAMPAIGN_RULES', 'Campaign-rules'),
  campaignForm: page('VITE_CAMPAIGN_FORM', 'Campaign-form'),
  videoService: page('VITE_VIDEO_SERVICE', 'Video-service'),

  /** The app's id (a UUID) at the service that delivers push notices. */
  pushAppId: text('VITE_PUSH_APP_ID'),

  /** The code of a partner clinic that, like "dasolin", leaves its specialists and their enrolment to the platform. */
  managedClinic: text('VITE_MANAGED_CLINIC'),

  /** The host name under which campaigns are counted. */
  campaignSite: text('VITE_CAMPAIGN_SITE'),
}

export type Settings = typeof settings
