/*
 * Reads and saves a practice's description and videos, and derives the short `about` text from the
 * description on each save.
 */
import { decodeHtmlEntities, stripTags } from '@/core/formats/text'
import { signedIn } from '../people/signedIn'
import { noteWizardStep } from '../people/wizardSteps'
import { routes } from '../server/routes'
import { ownerOf } from './owner'

export const aboutRoutes = routes()

aboutRoutes.get('/rest/v2/specWizard/personal', signedIn, (c) => {
  const { description = '', videos = '' } = ownerOf(c).practice
  return c.json({ description, videos })
})

aboutRoutes.post('/rest/v2/specWizard/personal', signedIn, async (c) => {
  const { person, practice } = ownerOf(c)
  const { description = '', videos = '' } = await c.req.json<Record<string, string>>()
  Object.assign(practice, { description, videos, about: firstWordsOf(description) })
  noteWizardStep(person, 'about2')
  return c.json(true)
})

/** Returns a description's first paragraph as plain text, for cards with little room. */
function firstWordsOf(markup: string): string {
  // Splits at block tags, so `<p></p><p>One</p><p>Two</p>` gives "One", the first part with any
  // text. Tags are stripped before entities are decoded, because a decoded `&lt;` would otherwise
  // look like the start of a tag.
  const paragraphs = markup
    .split(/<\/?(?:p|div|li|br)\b[^>]*>/)
    .map((part) => decodeHtmlEntities(stripTags(part)).trim())
  return paragraphs.find(Boolean) ?? ''
}
