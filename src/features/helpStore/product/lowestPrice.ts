import type { SpecialistCard, SpecialistsPage } from '@/types/specialistCard'
import { get } from '@/core/requests/services'

/**
 * Finds the cheapest of the first six specialists in the search for a product. Prices are compared without their
 * currency.
 */
export async function lowestPrice(productIds: string): Promise<SpecialistCard | undefined> {
  const params = { productIds, page: 0, size: 6, sort: '' }
  const { content } = await get<SpecialistsPage>('HELPSTORE', '/specialists', { params })
  const priced = content.filter(({ price }) => typeof price === 'number')
  const lowest = Math.min(...priced.map(({ price }) => Number(price)))
  return priced.find(({ price }) => price === lowest)
}
