import { timeZonesByRegion } from '@/core/formats/dates'

/** The group for time zones whose name has only one part, such as "UTC". */
const others = 'Others'

export function splitZone(stored?: string | null): { group: string; region: string } {
  const zone = stored ?? ''
  const [first = '', ...rest] = zone.split('/')
  return rest.length ? { group: first, region: rest.join('/') } : { group: zone && others, region: zone }
}

export const joinZone = (group: string, region: string) => (group === others ? region : `${group}/${region}`)

/** The device's zones by group. A stored zone is among them, even if this device doesn't list it. */
export function zonesWith(storedZone?: string): Record<string, string[]> {
  const zones = timeZonesByRegion()
  const { group, region } = splitZone(storedZone)
  if (region && !zones[group]?.includes(region)) zones[group] = [region, ...(zones[group] ?? [])]
  return zones
}
