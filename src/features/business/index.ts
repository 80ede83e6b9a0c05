/** The website's pages for clinics, doctors and companies. */
export * from './lazy'
