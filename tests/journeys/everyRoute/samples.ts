/** A time in six days. On that day, the demo specialist has an appointment at 9:00 and a free slot at 10:00. */
const inSixDaysAt = (hour: number) => new Date().setHours(6 * 24 + hour, 0, 0, 0)

/**
 * A value for each parameter of a route: something that the local back end has. A key is the end of a route's path up
 * to the parameter, and the longest key that fits wins.
 */
export const samples: Record<string, string> = {
  ':_': 'no/such/page',
  ':lang': 'en',
  'page/:page': '1',

  ':pemixUrl': 'ilinca-dobrescu',
  ':pemixUrl/:tab': 'testimonials',

  'customer/messages/chat-page/:partnerId': '2001',
  'provider/messages/chat-page/:partnerId': '1001',

  ':specialistUrl': 'andrei-munteanu',
  ':appId': `2001-${inSixDaysAt(9)}`,
  ':slotStart': String(inSixDaysAt(10)),
  ':productId': '1',
  ':paidChatProduct': 'oneWeek',
  ':profileId': '7001',
  ':voucherCode': 'VOUCHER_500',
  // There is no order in the demo data. `cardPage.journey.ts` tests the card page with a real order.
  ':orderId': 'ORV-1',

  'help-store/:categorySlug': 'health-at-work',
  'help-store/:categorySlug/:slug': 'calm-at-work',
  'category/:categorySlug': 'health-at-work',
  // The demo data has no link for a specialist's accountant. `websiteRoutes.test.ts` tests such a link with a valid id.
  ':uuid': 'unknown',
  ':company': 'pemix',
  ':company/:categorySlug': 'health-at-work',
  ':company/:categorySlug/:slug': 'calm-at-work',

  'tests/:slug': 'burnout',
  'history/:slug': 'stress',
  ':campaign': 'wellbeing',
  ':campaign/:slug': 'veltora',
  ':result': '1',

  'blog/:categorySlug': 'terapie',
  'blog/:category': 'terapie',
  'blog/:category/:slug': 'a-panic-attack-has-an-end',
  ':tagSlug': 'anxiety',
  ':character': 'a',
  ':postId': '25',

  ':podcast': 'out-loud',
  ':season': '1',
  ':episode': 'three-views-of-a-panic-attack',
  'watch/:category': 'workshops',
  ':workshop': 'a-calmer-breath',
  'self-help/:category': 'calm-down',
  ':exercise': 'the-long-exhale',
}
