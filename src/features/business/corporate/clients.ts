import { getCompanyByCode } from '@/core/partners/currentCompany'

/** The names of the partners that the page shows, by their code. */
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

/** The clients that have given a testimonial, with the colours of their cards. */
export const testimonials = [
  { ...client('norvela'), color: 'pemix-primary' },
  { ...client('kelvoris'), color: 'pemix-pink' },
  { ...client('tilmara'), color: 'sky-blue' },
  { ...client('vistolan'), color: 'honey-yellow' },
]
