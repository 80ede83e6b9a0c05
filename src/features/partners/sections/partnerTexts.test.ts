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

/** Those whose own site shows the default page. */
const partners = Object.entries(companyRegistry).filter(([key, company]) => {
  const hasSite = company.name && key !== 'pemix' && company.url?.().includes(`//${key}.`)
  return hasSite && homeOf(company) === 'default'
})

it.each(partners)('%s has all texts of its page', (code, { hasCategories }) => {
  const { heading, description, button } = bannerTexts(t, code)
  const { title, paragraphs } = programmeTexts(t, code)
  const steps = stepsOf(t, code).flatMap((step) => [step.title, step.description])
  const texts = [heading, description, button, title, ...paragraphs, howItWorksTexts(t, code).title, ...steps]
  expect(texts.filter((text) => !text)).toEqual([])
  expect(steps.length).toBeGreaterThanOrEqual(10)
  expect(categoryCardPartners.includes(code)).toBe(!!hasCategories)
})

it('looked at both kinds of partners', () => {
  expect(partners.map(([code]) => code)).toEqual(expect.arrayContaining(['kelvoris', 'medarova']))
})

it('ends the campaign’s sentence with our address, and leaves out what a partner has no entry for', () => {
  expect(howItWorksTexts(t, 'blackfriday').subtitle).toMatch(/write to us at \S+@\S+$/)
  expect(howItWorksTexts(t, 'medarova').subtitle).toBe('')
  expect(bannerTexts(t, 'lumerta')).toEqual({ heading: '', description: '', button: 'View all subjects' })
  expect(stepsOf(t, 'lumerta')).toEqual([])
})
