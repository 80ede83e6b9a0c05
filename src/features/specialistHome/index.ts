/** The specialist's home in the phone app. The website has `specialistDashboard` in its place. */
export * from './lazy'
