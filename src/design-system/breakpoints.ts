import { designTokens } from './tokens'

const pixels = (token: string) => Number.parseInt(token, 10)

/** The width in pixels from which each of Quasar's screen sizes starts: `Screen.gt.md` means 1279 px or more. */
export const screenBreakpoints = {
  sm: pixels(designTokens.breakpointSm),
  md: pixels(designTokens.breakpointMd),
  lg: pixels(designTokens.breakpointLg),
  xl: pixels(designTokens.breakpointXl),
  tablet: pixels(designTokens.breakpointSm),
  desktop: pixels(designTokens.breakpointLg),
}
