import { designTokens } from './tokens'

const pixels = (token: string) => Number.parseInt(token, 10)

/** The width in pixels at which each screen size starts. */
export const screenBreakpoints = {
  sm: pixels(designTokens.breakpointSm),
  md: pixels(designTokens.breakpointMd),
  lg: pixels(designTokens.breakpointLg),
  xl: pixels(designTokens.breakpointXl),
  tablet: pixels(designTokens.breakpointSm),
  desktop: pixels(designTokens.breakpointLg),
}
