/*
 * Mounts each landing page with its contact form, and checks that no text is missing and that the
 * menu's links lead to existing sections.
 */
import { expect, it, vi } from 'vitest'
import { pemixRoute } from '@/core/navigation/pemixRoute'
import { mountApp } from '../../../../tests/support/mountApp'
import { answerRequests } from '../../../../tests/support/replies'
import ForClinics from './ForClinics.vue'
import ForDoctors from './ForDoctors.vue'

it.each([
  ['clinics', ForClinics],
  ['doctors', ForDoctors],
])('the page for %s has all its texts, and a section for each entry of its menu', async (_, page) => {
  answerRequests({ 'GET /rest/v2/public/languages': [] })
  const warn = vi.spyOn(console, 'warn')
  const wrapper = await mountApp(page, { plugins: [pemixRoute] })
  // The contact form is loaded later than the page.
  await vi.waitFor(() => wrapper.get('#contact h2'))

  expect(warn).not.toHaveBeenCalled()
  const targets = wrapper.findAll('.lp-header__menu a').map((entry) => entry.attributes('href')!)
  // The fixed count keeps the next check from passing on an empty menu.
  expect(targets).toHaveLength(4)
  // An entry's `href`, such as "#contact", also works as a CSS selector for its section.
  expect(targets.filter((target) => !wrapper.find(target).exists())).toEqual([])
})
