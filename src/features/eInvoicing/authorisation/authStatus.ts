import type { EInvoiceAuthStatus } from '@/types/eInvoice'

/** Whether a record in the store has been loaded. Until then, it is an empty object. */
export const hasFields = (record?: object | null) => Object.keys(record ?? {}).length > 0

export const isAuthorised = (record?: EInvoiceAuthStatus | null) => record?.status === 'AUTHORIZED'
