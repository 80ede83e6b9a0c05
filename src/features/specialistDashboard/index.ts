/** The specialist's home page on the website. The phone app has `specialistHome` instead. */
export * from './lazy'
