/** The specialist's home page in the phone app. The website has `specialistDashboard` instead. */
export * from './lazy'
