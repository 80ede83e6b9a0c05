/*
 * Checks the pure rules for a provider's clients: the status change on offer, the filters, and the
 * labels for a client's id.
 */
import { expect, it } from 'vitest'
import { changeFor, filterClients, identifierLabels } from './clientRules'

const clients = [
  { id: 1, name: 'Ana Pop', status: 'ACTIVE' },
  { id: 2, name: 'Dan Popa', status: 'Inactive' },
  { id: 3, name: 'Eva  O’Lind', status: 'Blocked' },
]

it('offers to block clients with the status "active" in any letter case, and to activate all others', () => {
  expect(clients.map((client) => changeFor(client).status)).toEqual(['Block', 'Activate', 'Activate'])
})

// Null and an empty text match everyone. Both filters must match, and each looks for a part of the
// text, so "act" finds "ACTIVE" and "Inactive". The last case shows that letter case, extra spaces
// and the kind of apostrophe don't matter.
it.each([
  [null, '', [1, 2, 3]],
  ['POP', null, [1, 2]],
  ['', 'act', [1, 2]],
  ['n', 'block', [3]],
  ['pop', 'block', []],
  ["eva o'lind ", null, [3]],
])('the name %j and the status %j match the clients %j', (name, status, ids) => {
  expect(filterClients(clients, { name, status }).map(({ id }) => id)).toEqual(ids)
})

it.each([
  ['corvane', ['customer.clientProfile.phoneNumber.label']],
  ['unknown', []],
  [undefined, []],
])('returns the label that the clinic "%s" uses for a client’s id', (clinicCode, labels) => {
  expect(identifierLabels({ clinicCode })).toEqual(labels)
})
