/*
 * Builds the links to the website's pages for businesses and for services. Labels and descriptions
 * stay translation keys, while paths are complete except for the website's base address;
 * `useMenuModel` translates the former and prepends the latter. Both lists are functions that read
 * the locale when called, so inside a computed value they are built again after a change of
 * language.
 */
import type { Translator } from '@/core/sharedInstances'

export interface WebsiteLink {
  /** Translation keys. */
  label: string
  description?: string
  icon?: string
  /**
   * Starts with a slash and the language. It is absent on a link that only groups its `children`,
   * whose menu item then has no `href`.
   */
  path?: string
  /**
   * `useMenuModel` converts these recursively with the same function as their parent.
   */
  children?: WebsiteLink[]
}

/** The website's pages for businesses. */
export const solutions = ({ t, locale }: Pick<Translator, 't' | 'locale'>): WebsiteLink[] => [
  {
    label: 'index.forClinics',
    description: 'index.forClinicsDescription',
    icon: 'fi-rr-hospital',
    path: `/${locale.value}/${t('urls.forClinics')}`,
  },
  {
    label: 'index.forDoctors',
    description: 'index.forDoctorsDescription',
    icon: 'fi-rr-user-md',
    path: `/${locale.value}/${t('urls.forDoctors')}`,
  },
  {
    label: 'index.corporateClients',
    description: 'index.corporateClientsDescription',
    icon: 'fi-rr-building',
    path: `/${locale.value}/${t('urls.corporateClients')}`,
  },
]

/** The services that the website offers. The pages about therapy exist in all languages, the others in Romanian. */
export const services = ({ locale }: Pick<Translator, 'locale'>): WebsiteLink[] => {
  // Only the language part varies; the rest stays Romanian. With the locale "en", couple therapy
  // is at "/en/servicii/psihoterapie/terapie-de-cuplu".
  const therapy = `/${locale.value}/servicii/psihoterapie`
  return [
    {
      label: 'index.therapy',
      children: [
        { label: 'index.psichotherapy', path: therapy },
        { label: 'index.individualTherapy', path: `${therapy}/psihoterapie-individuala` },
        { label: 'index.coupleTherapy', path: `${therapy}/terapie-de-cuplu` },
        { label: 'index.familyTherapy', path: `${therapy}/terapie-de-familie` },
        { label: 'index.fastTherapy', path: `${therapy}/terapie-rapida` },
      ],
    },
    { label: 'index.medicine', path: '/ro/help-store/medicina' },
    { label: 'index.nutrition', path: '/ro/help-store/nutritie' },
    { label: 'index.coaching', path: '/ro/help-store/coaching' },
    { label: 'index.financialCounseling', path: '/ro/help-store/consiliere-financiara' },
    { label: 'index.parenting', path: '/ro/help-store/parenting' },
    { label: 'index.yoga', path: '/ro/help-store/fitness-meditatie-yoga/cursuri-yoga-online' },
  ]
}
