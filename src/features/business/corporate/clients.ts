import { getCompanyByCode } from '@/core/partners/currentCompany'

/** The partners that the page names, by their code. */
const names = {
  norvela: 'Norvela',
  tilmara: 'Tilmara',
  kelvoris: 'Kelvoris',
  ostrevo: 'Ostrevo',
  brasenta: 'Brasenta',
  'elmora-care': 'Elmora Care',
  vistolan: 'Vistolan',
  quillo: 'Quillo',
}

const client = (code: keyof typeof names) => ({
  code,
  name: names[code],
  logo: getCompanyByCode(code)?.logos?.[0]?.src,
})

export const clients = (Object.keys(names) as (keyof typeof names)[]).map(client)

/** Each has said something; the colour is its card's. */
export const testimonials = [
  { ...client('norvela'), color: 'pemix-primary' },
  { ...client('kelvoris'), color: 'pemix-pink' },
  { ...client('tilmara'), color: 'sky-blue' },
  { ...client('vistolan'), color: 'honey-yellow' },
]
