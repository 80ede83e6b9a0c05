/** The specialist's home on the website. The phone app has `specialistHome` in its place. */
export * from './lazy'
