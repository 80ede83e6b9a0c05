/*
 * Holds the Romanian texts, icons and links of two campaigns for members of Zarbo as plain data.
 * Both lists of steps begin with the same two step objects, and both lists of questions begin with
 * the same question, so an edit to a shared object changes both campaigns. The remaining entries
 * state the terms of one campaign, and its steps and answers must agree with each other.
 */
import { websitePage } from '../kit/links'
import book from '../pictures/campaigns/book.scene.svg'
import choose from '../pictures/campaigns/choose.scene.svg'
import connect from '../pictures/campaigns/connect.scene.svg'
import receive from '../pictures/campaigns/receive.scene.svg'
import type { Question } from './question'

/** The kinds of help that both campaigns for members of Zarbo advertise. */
export const specialities = [
  { icon: 'fi-rr-brain', label: 'Psihoterapie' },
  { icon: 'fi-rr-stethoscope', label: 'Medicină' },
  { icon: 'fi-rr-apple-whole', label: 'Nutriție' },
  { icon: 'fi-rr-coins', label: 'Consiliere financiară' },
  { icon: 'fi-rr-child-head', label: 'Parenting' },
]

/**
 * Both step lists contain this object, so its text must stay true for both offers.
 */
const connectStep = {
  title: 'Conectează-te cu contul Zarbo',
  text: 'Intră pe Orvia cu opțiunea Quillo din pagina de conectare, cu același cont ca la Quillo.',
  icon: connect,
}
const chooseStep = {
  title: 'Alege specialistul',
  text: 'Folosește filtrele platformei și citește recenziile altor clienți.',
  icon: choose,
}

/**
 * The free first session fits the answers in `aprilQuestions`, which exclude people who already
 * had or bought sessions.
 */
export const aprilSteps = [
  connectStep,
  chooseStep,
  {
    title: 'Rezervă gratuit prima ședință',
    text: 'Alege data și ora din calendarul specialistului.',
    icon: receive,
  },
]
/**
 * The reduction is applied at payment, which fits the deadline in `springQuestions`: it covers
 * booking and payment.
 */
export const springSteps = [
  connectStep,
  chooseStep,
  {
    title: 'Programează-te cu 20% reducere',
    text: 'Reducerea se aplică la prețul ședinței, la plată.',
    icon: book,
  },
]

/**
 * The answer, the link's text and `after` are pieces of one sentence, so the full stop belongs in
 * `after`, not in `answer`.
 */
const whom: Question = {
  question: 'La ce specialiști mă pot programa?',
  answer: 'La toți specialiștii disponibili din',
  link: { text: 'căutarea de specialiști', href: websitePage('/help-store-search') },
  after: '.',
}

/**
 * Only the booking must meet the deadline: a session booked on 30 September may take place in
 * October.
 */
export const aprilQuestions: Question[] = [
  whom,
  {
    question: 'Ședința trebuie să aibă loc până la 30 septembrie?',
    answer: 'Nu. Trebuie rezervată până atunci, indiferent în ce zi are loc.',
  },
  {
    question: 'Cui i se adresează campania?',
    answer:
      'Celor care au un abonament Zarbo activ la Quillo și nu au avut și nu au cumpărat niciodată ședințe pe Orvia.',
  },
  {
    question: 'Am deja un cont Orvia. Pot participa?',
    answer:
      'Oferta este valabilă doar pentru cei care se conectează cu Quillo și au un abonament Zarbo activ. Contul existent este bun dacă este același cu cel de la Quillo și nu are ședințe în trecut.',
  },
  { question: 'Sunt incluse și ședințele la cabinet?', answer: 'Da.' },
]

/**
 * A session booked on 31 March but paid on 1 April misses this deadline. Unlike in
 * `aprilQuestions`, earlier sessions don't exclude anyone.
 */
export const springQuestions: Question[] = [
  whom,
  {
    question: 'Ședința trebuie să aibă loc până la 31 martie?',
    answer: 'Nu. Trebuie rezervată și plătită până atunci, indiferent în ce zi are loc.',
  },
  {
    question: 'Cui i se adresează campania?',
    answer: 'Celor care au un abonament Zarbo activ la Quillo.',
  },
  { question: 'Ce se întâmplă dacă nu sunt mulțumit de ședință?', answer: 'Îți dăm banii înapoi.' },
  {
    question: 'Am deja un cont Orvia. Pot participa?',
    answer:
      'Oferta este valabilă doar pentru cei care se conectează cu Quillo și au un abonament Zarbo activ. Contul existent este bun dacă este același cu cel de la Quillo.',
  },
  { question: 'Participă și specialiștii care oferă deja o reducere?', answer: 'Da.' },
]
