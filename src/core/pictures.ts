/** The icon that is shown for people without a photo. */
export { default as defaultUserIcon } from './images/pemix-user-icon.svg'
/** Orvia's logo: the symbol (a face) with the name, and the symbol alone, large and small. */
export { default as orviaLogo } from './images/orvia-logo.svg'
export { default as pemixFace } from './images/pemix-face.svg'
export { default as pemixMicroLogo } from './images/pemix-micro-logo.svg'
export { default as corvaneLogo } from './images/corvane-logo.svg'
