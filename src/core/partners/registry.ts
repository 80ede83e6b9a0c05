import type { PartnerCompany } from './currentCompany'

/** The companies with a branded sub-site or benefits, by their code. */
export const companyRegistry: Record<string, PartnerCompany> = {
  pemix: { name: 'pemix', code: 'pemix', loginSignupSidebar: false, hasCategories: true },
}
