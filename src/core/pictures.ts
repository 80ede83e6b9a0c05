/** Shown for everybody without a photo. */
export { default as defaultUserIcon } from './images/pemix-user-icon.svg'
