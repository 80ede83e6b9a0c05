import { searchText } from '@/core/formats/text'
import type { SymptomMatch } from '@/types/matching'
import { domains } from '../catalogs/fields'
import { sendMessage } from '../messages/records'
import { greet, masked } from '../messages/rules'
import { isBlocked } from '../people/blocking'
import type { Specialist } from '../people/person'
import { specialistsIn } from '../people/records'
import { currentUser } from '../people/signedIn'
import { textFor } from '../server/localeText'
import { Refusal, type Call } from '../server/routes'
import { matchLimit, symptoms, type Question } from './questionnaires'
import { matchingsIn, type Matching } from './seed'

export function matchingOf(c: Call): Matching {
  const person = currentUser(c)?.id
  const matching = matchingsIn(c).get(person) ?? { requestId: crypto.randomUUID(), matched: [] }
  matchingsIn(c).set(person, matching)
  return matching
}

export const domainOf = (id: unknown) => domains.find((domain) => domain.id === Number(id))?.code ?? ''

/**
 * Finds another specialist who works in the chosen domain and speaks the client's language. If the client is signed in,
 * the specialist receives the client's description of the problem as a chat message. Only the client's own record lists
 * the specialist, even if the answers are in the record that all visitors share.
 */
export function match(c: Call, matching: Matching): Specialist | undefined {
  const { domainId, languageCode, problem } = matching
  const { matched } = matchingOf(c)
  const client = currentUser(c)
  const found = specialistsIn(c).find(
    ({ id, practice: { domain, languages, preferences } }) =>
      domain === domainOf(domainId) &&
      languages.includes(languageCode ?? '') &&
      !matched.includes(id) &&
      preferences.proactiveSearch &&
      !(client && isBlocked(c, id, client.id)),
  )
  if (!found) return
  matched.push(found.id)
  if (client) greet(c, found, client)
  if (client && problem)
    sendMessage(c, { from: client.id, to: found.id, asClient: true, text: masked(problem) })
  return found
}

export function refuseAtLimit(c: Call, { matched }: Matching, domain: string): void {
  const inDomain = specialistsIn(c).filter(
    ({ id, practice }) => practice.domain === domain && matched.includes(id),
  )
  if (inDomain.length >= matchLimit(domain)) {
    throw new Refusal({ errorMessage: 'No more specialists can be matched in this domain' }, 403)
  }
}

/** Asks which of the recognised symptoms the client means. If there are none, the question has no choices. */
export function symptomChoice(typed: string): Question {
  const text = searchText(typed)
  const known = symptoms.filter(({ words }) => words.some((word) => text.includes(word)))
  return {
    code: 'SYMPTOM',
    type: 'ddl',
    name: known.length
      ? { en: 'Which comes closest?', ro: 'Ce se potrivește cel mai bine?' }
      : { en: 'Let us try other words', ro: 'Să încercăm alte cuvinte' },
    values: known.length ? Object.fromEntries(known.map(({ code, name }) => [code, name])) : undefined,
  }
}

export const symptomOf = (choice?: string) => symptoms.find(({ code }) => code === choice)

export function conditionOf(c: Call, choice?: string): SymptomMatch {
  const symptom = symptomOf(choice)
  if (!symptom?.condition) return { condition: { id: 'NF' } }
  const text = textFor(c)
  const { name, hint, categories } = symptom.condition
  return {
    condition: {
      id: symptom.code,
      name: text(name),
      categories: categories.map(text),
      extras: { hint: text(hint) },
    },
  }
}
