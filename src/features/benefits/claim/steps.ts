/** Where the client's benefits come from. */
export type BenefitsOption = 'quillo' | 'employer' | 'partner'

export type ClaimStep = 'choose-benefits-option' | 'activate-benefits' | 'validate-code'
