import type { RouteParamsGeneric } from 'vue-router'

/** What the route asks for. Whatever a kind doesn't have is empty. */
export function purchaseOf(params: RouteParamsGeneric) {
  const text = (name: string) => String(params[name] ?? '')
  return {
    kind: params.paidChatProduct ? 'paidChat' : params.voucherCode ? 'voucher' : 'meeting',
    specialistUrl: text('specialistUrl'),
    /** A meeting is an appointment that the specialist offers, or an open slot. */
    appId: text('appId'),
    slotStart: text('slotStart'),
    /** The company product under which it is booked. */
    productId: text('productId'),
    paidChatProduct: text('paidChatProduct'),
    profileId: text('profileId'),
    voucherCode: text('voucherCode'),
  } as const
}

export type Purchase = ReturnType<typeof purchaseOf>
