/** Compares roles regardless of case: URLs contain "cust" and "prov", messages contain "CUST" and "PROV". */
export const isSameRole = (one?: string | null, other?: string | null) =>
  one?.toUpperCase() === other?.toUpperCase()

export const isClient = (role?: string | null) => isSameRole(role, 'cust')
