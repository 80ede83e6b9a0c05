const therapy = 'servicii/psihoterapie'

/** The paths of the landing pages, by route name. On the website, the language comes first: `/ro/zurirovov`. */
export const landingPaths = {
  'psichotherapy-service-lp': therapy,
  'individual-therapy-lp': `${therapy}/psihoterapie-individuala`,
  'couple-therapy-lp': `${therapy}/terapie-de-cuplu`,
  'family-therapy-lp': `${therapy}/terapie-de-familie`,
  'fast-therapy-lp': `${therapy}/terapie-rapida`,
  'zurirovov-lp': 'zurirovov',
  'nutrition-package-lp': 'nutrition-package',
  'personalized-nutrition-plan-lp': 'personalized-nutrition-plan',
  'xmas-2023-lp': 'xmas-2023',
  'black-friday-2023-lp': 'black-friday-2023',
  'zarbo-april-2024-lp': 'zarbo-april-2024',
  'zarbo-spring-lp': 'zarbo-spring',
  'health-board-2024-lp': 'health-board-2024',
  'mental-health-board-march-lp': 'mental-health-board-march',
} as const
