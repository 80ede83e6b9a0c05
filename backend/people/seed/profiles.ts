/*
 * Derives a long description and qualifications for a demo specialist from the id and a few fields
 * of the practice. `withProfile` is the way in: it calls one helper for each part and merges the
 * results with the practice. Neither the clock nor chance plays a part, so the same seed gives the
 * same profile each time.
 */
import type { Qualification } from '@/types/specialistProfile'
import type { Practice, Specialist } from '../person'

type Seed = Pick<Specialist, 'id' | 'practice'>

/** What specialists write about each speciality, in their long description. */
const words: Record<string, string> = {
  ANXIETY:
    'When fear takes the wheel, we slow down first. You learn what your body does in a panic attack, why it passes, and three things that help while it lasts.',
  DEPRESSION:
    'Low days steal the will to begin. That is why we plan small: a walk, a call, a meal. Then we look at the thoughts that say it is no use.',
  BURNOUT:
    'Rest alone seldom cures exhaustion. We look at what takes your strength, what gives it back, and which of the two you can change this month.',
  COUPLE:
    'I speak with both of you together, and give each the same time. Often the quarrel about the dishes is about something else.',
  PSIHO_FAST:
    'Half an hour, one question. You leave with something to try the same day, and with a way to tell whether it helped.',
  FAMILY:
    'Everybody gets a chair and the same time, children too. We look for what would make evenings at home lighter.',
  TRAUMA:
    'Some memories come back as if they were happening now. We only go there when you feel steady, and never faster than you want.',
  PARENTING:
    'There are no perfect parents in my practice, and no bad ones either. We look at one evening that went wrong and find the moment where it could turn.',
  TEENAGERS: 'A teenager who is silent still has a lot to say. I meet them without a list of faults.',
  CAREER:
    'Should I stay or go? We put your strengths, your limits and your rent on one page, and decide from there.',
  LIFE: 'Habits change in small steps that you can repeat on a bad day. We choose two.',
  NUTRITION:
    'I ask what you like before I say what you need. You get a plan for an ordinary week, with a birthday cake in it.',
  BUDGET:
    'Bring your bank statement, even if you have not opened it for a while. We sort it into three heaps, and you go home with a plan for the debts.',
  MINDFULNESS:
    'You need no cushion and no silence. We practise where life happens: in the lift, in a queue, before you press "send".',
  MOBILITY: 'Back, neck and shoulders remember every hour at the desk. Ten minutes a day make them forget.',
  PSYCHIATRY:
    'In the first session we talk about sleep, mood and what you have tried. If a medicine makes sense, I explain what it does, how long it takes and how we stop it again.',
  INTERNALMED: 'Tired for weeks, and all tests are "fine"? I read the results once more, together with you.',
  NEUROLOGY:
    'Headaches, dizziness, numb hands: I ask many questions, because the answers often save you a scan.',
}

/**
 * Keyed by the practice's domain. A domain that isn't listed, such as COACH, gets no licence and
 * no membership, and therefore no `licensedIn` either.
 */
const licences: Record<string, [college: string, union: string]> = {
  MEDICAL: ['College of Physicians', 'Society of Clinical Medicine'],
  PSIHO: ['College of Psychologists', 'Association for Cognitive and Behavioural Therapy'],
  FAM: ['College of Psychologists', 'Family Therapy Network'],
}

/**
 * Also keyed by domain. `educationsOf` falls back to an empty title for a domain without an entry
 * here, so a new domain needs one.
 */
const degrees: Record<string, string> = {
  MEDICAL: 'Doctor of medicine',
  PSIHO: 'Master in clinical psychology and psychotherapy',
  FAM: 'Master in family counselling',
  COACH: 'Certified professional coach',
  HEALTH: 'Bachelor in nutrition and dietetics',
  FIN_WELL: 'Master in personal finance',
  'MEDITATION_&_YOGA': 'Teacher of mindfulness-based stress reduction',
  FIT: 'Bachelor in physiotherapy',
}

/**
 * The order matters, because a specialist gets the first few of these and not a free choice. A
 * course without a school simply has no comment.
 */
const courses: [name: string, school?: string][] = [
  ['Working online: presence through a screen', 'Lindgren Institute'],
  ['Motivational interviewing', 'Lindgren Institute, two years with supervision'],
  ['Crisis intervention'],
  ['First aid for mental health', 'Red Lantern Foundation'],
]

/** Returns the specialist's university degree and up to four courses. */
function educationsOf({ id, practice: { domain, years } }: Seed): Qualification[] {
  // The degree takes five years and ends in 2018 less the years of practice. With 10 years it runs
  // from 2003 to 2008, the first course from 2009 to 2010 and the second from 2010 to 2011.
  const end = 2018 - years
  // The degree holds id 1 and the courses count on from 2, which keeps the ids unique within the
  // list.
  const degree = { id: 1, denumire: degrees[domain] ?? '', comment: 'Bellmere University' }
  return [
    { ...degree, startDate: `${end - 5}`, endDate: `${end}` },
    ...courses.slice(0, id % 5).map(([denumire, comment], index) => ({
      id: index + 2,
      denumire,
      comment,
      startDate: `${end + 1 + index}`,
      endDate: `${end + 2 + index}`,
    })),
  ]
}

/**
 * Returns one certificate or an empty list. `withProfile` reads the length of this list to decide
 * whether the specialist is licensed in a country.
 */
function licencesOf({ id, practice: { domain, years } }: Seed): Qualification[] {
  const [college] = licences[domain] ?? []
  // Two years after the degree ends in `educationsOf`: 10 years of practice give 2010. Keep the
  // two base years in step, or a licence could start before the degree is finished.
  const dates = { startDate: `${2020 - years}`, endDate: '2030' }
  return college ? [{ id: 1, denumire: `Free practice certificate ${id}`, comment: college, ...dates }] : []
}

/**
 * Skips the college and takes the second entry of the pair. A membership has no end date, unlike a
 * licence.
 */
function membershipsOf({ practice: { domain, years } }: Seed): Qualification[] {
  const [, union] = licences[domain] ?? []
  return union ? [{ id: 1, denumire: union, startDate: `${2020 - years}` }] : []
}

/** The long description as HTML, as the profile's editor would store it. */
function descriptionOf({ practice }: Seed): string {
  // `pasted` is declared further down. That works because this function reads it when called,
  // after the module has loaded; a call from the top level above that constant would throw.
  const { about, specialities, pemixUrl } = practice
  // Keeps the order of the practice's specialities. A code without a text in `words` still yields
  // a paragraph, but an empty one.
  const paragraphs = specialities.map((code) => `<p>${words[code] ?? ''}</p>`)
  // The introduction comes first in bold, then the specialities, then the pasted text if the
  // practice's `pemixUrl` is a key of `pasted`. The parts are joined as markup without escaping,
  // so `about` must already be valid HTML.
  return `<p><strong>${about}</strong></p>${paragraphs.join('')}${pasted[pemixUrl] ?? ''}`
}

/**
 * A text that was pasted from another page. Its scripts and links test that the app sanitises descriptions. Its table and
 * its long address test that they fit a phone.
 */
const pasted: Record<string, string> = {
  'katarzyna-wojcik': `<h3>What a session looks like</h3><ul><li>ten minutes to arrive</li><li>half an hour for what matters</li><li>the rest for <em>one small step</em></li></ul>
    <p onclick="document.title='clicked'">More on <a href="https://example.com/katarzyna">my own page</a> and in <a href="/customer?explicitAuth=hers">my guide</a>.</p>
    <img src="/nowhere.png" onerror="document.title='loaded'" alt=""><script>document.title = 'run'</script>
    <table><tr><th>Monday</th><th>Tuesday</th><th>Wednesday</th><th>Thursday</th><th>Friday</th></tr></table>
    <p>https://example.com/forms/1FAIpQLSfR2kVnT7yXwZc0uJb9HdLqMs4EoPgAiNvKt3Y8rWmCx5B6jU/view</p>`,
}

/** Adds a long description and suitable qualifications to a practice. */
export function withProfile(seed: Seed): Practice {
  // Kept in a constant because both the qualifications and `licensedIn` depend on it.
  const licenses = licencesOf(seed)
  // The practice is spread last, so one that brings its own description, demographics or
  // qualifications keeps them. A practice with its own `qualifications` replaces the whole object,
  // not single lists in it.
  return {
    description: descriptionOf(seed),
    demographics: ['ADULTS'],
    qualifications: { education: educationsOf(seed), licenses, memberships: membershipsOf(seed) },
    licensedIn: licenses.length ? 'RO' : undefined,
    ...seed.practice,
  }
}
