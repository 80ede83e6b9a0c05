/*
 * Checks that the partners with the default home page have the texts that it needs, and that
 * partners without an entry get empty texts. The texts come from the app's own translations, so a
 * gap in `partnerTextSets` shows up here.
 */
import { expect, it } from 'vitest'
import { categoryCardPartners } from '@/core/partners/partnerTextSets'
import { companyRegistry } from '@/core/partners/registry'
import { setI18n } from '@/core/sharedInstances'
import { createAppI18n } from '@/i18n'
import { homeOf } from '../lazy'
import { bannerTexts, howItWorksTexts, programmeTexts, stepsOf } from './partnerTexts'

const { global } = createAppI18n().i18n
const { t } = global
setI18n(global)

/** The partners whose own website has the default home page. */
const partners = Object.entries(companyRegistry).filter(([key, company]) => {
  // The address has to contain the key at the start of its host, such as `//kelvoris.`, so
  // companies without a site of their own are left out.
  const hasSite = company.name && key !== 'pemix' && company.url?.().includes(`//${key}.`)
  return hasSite && homeOf(company) === 'default'
})

it.each(partners)('the home page of %s has all its texts', (code, { hasCategories }) => {
  const { heading, description, button } = bannerTexts(t, code)
  const { title, paragraphs } = programmeTexts(t, code)
  const steps = stepsOf(t, code).flatMap((step) => [step.title, step.description])
  const texts = [heading, description, button, title, ...paragraphs, howItWorksTexts(t, code).title, ...steps]
  expect(texts.filter((text) => !text)).toEqual([])
  // Titles and descriptions are counted together, so 10 means at least five steps.
  expect(steps.length).toBeGreaterThanOrEqual(10)
  expect(categoryCardPartners.includes(code)).toBe(!!hasCategories)
})

it('the partners with the default home page include an employer and a clinic', () => {
  expect(partners.map(([code]) => code)).toEqual(expect.arrayContaining(['kelvoris', 'medarova']))
})

it('the campaign’s subtitle ends with the support address, and texts for which a partner has no entry are empty', () => {
  expect(howItWorksTexts(t, 'blackfriday').subtitle).toMatch(/write to us at \S+@\S+$/)
  expect(howItWorksTexts(t, 'medarova').subtitle).toBe('')
  // Without a namespace the heading and description are empty, but the button falls back to a
  // general text.
  expect(bannerTexts(t, 'lumerta')).toEqual({ heading: '', description: '', button: 'View all subjects' })
  expect(stepsOf(t, 'lumerta')).toEqual([])
})
