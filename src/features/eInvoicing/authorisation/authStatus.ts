import type { EInvoiceAuthStatus } from '@/types/eInvoice'

/** The store holds an empty record until the back end has told. */
export const hasFields = (record?: object | null) => Object.keys(record ?? {}).length > 0

export const isAuthorised = (record?: EInvoiceAuthStatus | null) => record?.status === 'AUTHORIZED'
