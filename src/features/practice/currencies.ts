import { forSpecialist, type SpecialistId } from '@/core/requests/forSpecialist'
import { get } from '@/core/requests/services'
import type { CurrencyOption } from '@/types/practice'

/** Loads the currencies in which the specialist can set prices. */
export const fetchCurrencies = (specialistId?: SpecialistId) =>
  get<CurrencyOption[]>('PEMIX_V2', '/provider/settings/currencies', forSpecialist(specialistId))
