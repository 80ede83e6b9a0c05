/*
 * Tests in tables how a partner's settings lead to a home page. `sectionsOf` turns them into
 * switches for the sections, `bannerTarget` derives from these the grid that the banner leads to,
 * and `homeOf` chooses among the kinds of home page.
 */
import { expect, it } from 'vitest'
import { programmeOnlyPartner } from '@/core/partners/partnerTextSets'
import type { PartnerCompany } from '@/types/partnerCompany'
import { homeOf } from '../lazy'
import { bannerTarget, sectionsOf } from './homeSections'

const partner = (more: Partial<PartnerCompany>): PartnerCompany => ({ name: 'one', code: 'one', ...more })
const offers = ['matching', 'scale', 'freeMeeting', 'askSpecialist', 'posts']
const frame = ['topBanner', 'representing', 'downloadApp']

// Categories take precedence over a clinic's specialities. A partner's own choice isn't adopted
// unchanged: of the four chosen sections, two are expected. Without a grid, the target is empty.
it.each<[what: string, Partial<PartnerCompany>, sections: string[], target: string]>([
  ['topics', {}, [...frame, 'products', ...offers], 'products-grid'],
  ['categories', { hasCategories: true }, [...frame, 'categories', ...offers], 'categories-grid'],
  ['specialities', { isClinic: true }, [...frame, 'domains'], 'domains-grid'],
  [
    'a clinic’s categories',
    { isClinic: true, hasCategories: true },
    [...frame, 'categories', ...offers],
    'categories-grid',
  ],
  ['only its programme', { code: programmeOnlyPartner }, frame, ''],
  [
    'the sections that the partner has chosen',
    { isClinic: true, hasCustomSections: ['topBanner', 'representing', 'categories', 'posts'] },
    ['topBanner', 'posts'],
    '',
  ],
  [
    'topics if the partner’s choice is empty',
    { hasCustomSections: [] },
    [...frame, 'products', ...offers],
    'products-grid',
  ],
])('the home page of a partner shows %s', (_, more, expected, target) => {
  const sections = sectionsOf(partner(more))
  // Keeps the names of the sections that are on. Both lists are sorted below, so their order isn't
  // tested.
  const shown = Object.entries(sections).flatMap(([section, isOn]) => (isOn ? section : []))
  expect(shown.sort()).toEqual([...expected].sort())
  expect(bannerTarget(sections)).toBe(target)
})

// Rows with two settings fix the precedence: the new layout wins over insurer and campaign, and
// insurer wins over clinic.
it.each<[Partial<PartnerCompany>, home: string]>([
  [{ hasNewLayout: true, isInsurer: true }, 'newLayout'],
  [{ hasNewLayout: true, name: 'blackfriday' }, 'newLayout'],
  [{ isInsurer: true, isClinic: true }, 'insurer'],
  [{ name: 'blackfriday' }, 'campaign'],
  [{ isClinic: true }, 'default'],
])('a partner with %o has the home page "%s"', (more, home) => expect(homeOf(partner(more))).toBe(home))
