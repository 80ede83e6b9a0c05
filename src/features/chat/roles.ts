/** Compares roles regardless of case: addresses contain "cust" and "prov", messages "CUST" and "PROV". */
export const isSameRole = (one?: string | null, other?: string | null) =>
  one?.toUpperCase() === other?.toUpperCase()

export const isClient = (role?: string | null) => isSameRole(role, 'cust')
