/** The icon that is shown for people without a photo. */
export { default as defaultUserIcon } from './images/pemix-user-icon.svg'
/** Orvia's logo. The next two pictures show only its symbol, a face, without the name. */
export { default as orviaLogo } from './images/orvia-logo.svg'
export { default as pemixFace } from './images/pemix-face.svg'
export { default as pemixMicroLogo } from './images/pemix-micro-logo.svg'
export { default as corvaneLogo } from './images/corvane-logo.svg'
