import type { MediaGuest } from '@/types/mediaGuest'
import { domains, specialities } from '../catalogs/fields'
import { nameOf, type Specialist } from '../people/person'
import { textFor } from '../server/localeText'
import type { Call } from '../server/routes'

/** Describes a specialist as the author of an article or a guest in a podcast, video or exercise. */
export function guestOf(c: Call, specialist: Specialist): MediaGuest {
  const { pemixUrl, profession, description, domain } = specialist.practice
  const field = domains.find(({ code }) => code === domain)
  return {
    name: nameOf(specialist),
    title: profession,
    pemixDomainName: field && textFor(c)(field.name),
    pemixSpecialistUrl: pemixUrl,
    pemixSpecialistDescription: description,
    pemixSpecialities: specialitiesOf(c, specialist),
    pemixAvatarId: specialist.photo && String(specialist.uploadedPhoto?.key ?? specialist.id),
  }
}

/** The names of the specialist's specialities, the main one first. */
export const specialitiesOf = (c: Call, { practice }: Specialist) =>
  practice.specialities.map((code) => {
    const speciality = specialities.find((entry) => entry.code === code)
    return speciality ? textFor(c)(speciality.name) : code
  })
