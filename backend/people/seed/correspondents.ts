/*
 * Pairs the names with a shorter list of looks and turns each pair into a person through
 * `newPerson`. The ids count up from 1200 in the order of the names, so a name inserted in the
 * middle gives all later people another id and look.
 */
import type { Look } from '../../files/portrait'
import { newPerson } from './newPerson'

const names = [
  ...['Carmen Ilie', 'Victor Lazăr', 'Alma Rossi', 'Paul Neagu', 'Irina Sava', 'Omar Farouk', 'Greta Lind'],
  ...['Sorin Matei', 'Nadia Benali', 'Luca Moretti', 'Bianca Tudose', 'Emil Kovač', 'Zoe Lambert'],
  ...['Horia Dinu', 'Marta Nowak', 'Felix Brandt', 'Oana Preda', 'Yusuf Demir', 'Clara Vidal', 'Dan Oprea'],
]

/**
 * Six looks serve twenty names by wrapping round: place 7 takes look 1. Places 3, 9 and 15 get
 * `undefined`, and so have no photo.
 */
const looks: (Look | undefined)[] = [
  { skin: '#efc6a8', hair: '#2b1b15', style: 'long', clothes: '#7b5c8c' },
  { skin: '#e8bd9b', hair: '#6b4a2f', style: 'short', clothes: '#47766c', extra: 'beard' },
  { skin: '#f5d8c6', hair: '#b98a4a', style: 'bun', clothes: '#c27b45' },
  undefined,
  { skin: '#dba37c', hair: '#3a2a20', style: 'bob', clothes: '#54708c', extra: 'glasses' },
  { skin: '#a86f45', hair: '#17110e', style: 'curly', clothes: '#9b4f5e' },
]

/** Clients without a login, who fill the demo specialist's list of conversations. */
export const correspondents = names.map((name, place) =>
  newPerson({ id: 1200 + place, name, photo: looks[place % looks.length] }),
)
