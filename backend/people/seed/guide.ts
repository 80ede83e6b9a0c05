/*
 * Builds one specialist account, offered online and free of charge, from `newPerson` and
 * `usualSettings`. The settings are spread first, so the fields written after them win: the title
 * given here replaces the usual one.
 */
import { newPerson } from './newPerson'
import { usualSettings } from './practiceSettings'

/**
 * Shared by the account, its `profileID` and the settings, which derive a billing entity with id
 * 30 and the working hours 9 to 12 and 14 to 19 from it.
 */
const id = 3
const name = 'Orvia Guidance'

/** The specialist with whom clients book the free guidance session. */
export const guide = newPerson({
  id,
  name,
  case: 'guidance',
  email: 'guidance@example.com',
  photo: { skin: '#e8bd9b', hair: '#3a2a20', style: 'bob', clothes: '#3f7c85', background: '#e3eef0' },
  roles: { isCustomer: false, isProvider: true },
  details: { providerProfileStatus: 'VERIFIED' },
  practice: {
    ...usualSettings({ id, name, place: 'Online', price: 0, free: 'week' }),
    profileID: id,
    pemixUrl: 'pemix',
    isUnlisted: true,
    appTitle: 'Free guidance session',
    profession: 'Psychologist',
    about: 'We listen to what you need, and help you find the right specialist.',
    description: '<p>We listen to what you need, and help you find the right specialist.</p>',
    domain: 'PSIHO',
    specialities: ['ANXIETY'],
    proficiencies: ['SPECIALIST'],
    languages: ['RO', 'EN'],
    benefits: [],
    reviews: 0,
    sessions: 0,
    years: 0,
    price: 0,
    currency: 'RON',
    place: 'Online',
  },
})
