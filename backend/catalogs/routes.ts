/*
 * Serves the public filter lists, the languages and the pictures of benefits. Simple lists come
 * from a table of paths, which a loop turns into routes, while lists that depend on a parameter
 * have handlers of their own. `translated` prepares both kinds for the language of the request.
 */
import { pictureReply } from '../files/replies'
import { textFor } from '../server/localeText'
import { routes, type Call } from '../server/routes'
import { benefits, domainAreas, domains, proficiencies, specialities, type Field } from './fields'
import { languages, spokenLanguages } from './languages'

export const catalogRoutes = routes()

const lists: Record<string, Field[]> = {
  '/api/helpstore/v1/filters/domains': domains,
  '/api/helpstore/v1/filters/specialities': specialities,
  '/api/helpstore/v1/filters/proficiencies': proficiencies,
  '/api/helpstore/v1/filters/benefits': benefits,
  '/rest/v2/public/domainAreas': domainAreas,
  '/rest/v2/public/domains': domains,
}
// Registers one GET route for each path. The translation runs inside the handler, because the
// language is known only once a request arrives.
for (const [path, fields] of Object.entries(lists)) {
  catalogRoutes.get(path, (c) => c.json(translated(c, fields)))
}

catalogRoutes.get('/rest/v2/public/specialties/:domainId', (c) => {
  // An unknown or non-numeric id finds no domain. The filter below then compares with undefined
  // and the reply is an empty list, not an error.
  const domain = domains.find(({ id }) => id === Number(c.req.param('domainId')))
  return c.json(
    translated(
      c,
      specialities.filter((speciality) => speciality.domain === domain?.code),
    ),
  )
})

/** With the parameter `lang`, the reply lists the languages that specialists speak, otherwise the app's languages. */
catalogRoutes.get('/rest/v2/public/languages', (c) =>
  c.json(c.req.query('lang') ? spokenLanguages : languages),
)

catalogRoutes.get('/public-assets/benefits/:code', (c) => {
  const benefit = benefits.find(({ code }) => code === c.req.param('code'))
  // `FIRST_SESSION` has no colour, so it gets the same 404 as an unknown code.
  if (!benefit?.colour) return c.notFound()
  const picture = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 32 32">
    <rect width="32" height="32" rx="8" fill="${benefit.colour}"/>
    <path d="M16 24c-9-6-9-13-4-13 2 0 4 2 4 3 0-1 2-3 4-3 5 0 5 7-4 13z" fill="#fff"/>
  </svg>`
  return pictureReply(picture)
})

function translated(c: Call, fields: Field[]) {
  const text = textFor(c)
  // Splits off the two translated properties and copies the rest, such as `id` or `areaCode`.
  return fields.map(({ name, description, ...field }) => ({
    ...field,
    name: text(name),
    description: description && text(description),
  }))
}
