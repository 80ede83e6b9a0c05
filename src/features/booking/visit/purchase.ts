import type { RouteParamsGeneric } from 'vue-router'

/** Reads from the route what the client wants to buy. Parameters that the route doesn't have are empty. */
export function purchaseOf(params: RouteParamsGeneric) {
  const text = (name: string) => String(params[name] ?? '')
  return {
    kind: params.paidChatProduct ? 'paidChat' : params.voucherCode ? 'voucher' : 'meeting',
    specialistUrl: text('specialistUrl'),
    /** A meeting is identified either by `appId` or by `slotStart`. The other one is empty. */
    appId: text('appId'),
    slotStart: text('slotStart'),
    /** The id of the corporate product that includes the meeting, if there is one. */
    productId: text('productId'),
    paidChatProduct: text('paidChatProduct'),
    profileId: text('profileId'),
    voucherCode: text('voucherCode'),
  } as const
}

export type Purchase = ReturnType<typeof purchaseOf>
