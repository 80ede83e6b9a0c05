/**
 * The measures and colours that the code shares with the style sheets (`styles/quasar-variables.scss`).
 * `breakpointSm` to `breakpointXl` are the widths at which the sizes sm to xl begin in Quasar's `Screen`. In the style
 * sheets, these sizes begin a pixel later.
 */
export const designTokens = {
  breakpointXs: '575px',
  breakpointSm: '767px',
  breakpointMd: '991px',
  breakpointLg: '1279px',
  breakpointXl: '1439px',
  containerWidthDesktop: '1216px',
  flexGutterDesktop: '32px',
  headerPublicHeight: '68px',
  headerPublicMobileHeight: '68px',
  headerLoggedInHeight: '68px',
  headerLoggedInMobileHeight: '48px',
  footerHeight: '68px',
  pemixPrimary: '#2e47b0',
  pemixBlue: '#2e47b0',
  pemixPink: '#ff569c',
  pemixPink700: '#cc457d',
  pemixYellow: '#ffd300',
  yellow400: '#ffd300',
  skyBlue: '#00cefa',
  skyBlue400: '#00cefa',
  magicMint: '#aaf0c4',
  emerald: '#3ccb7f',
  tartOrange: '#f04438',
  bluePurple: '#9e77ed',
  purple500: '#9e77ed',
  purple50: '#f9f5ff',
  honeyYellow: '#fdb022',
  grey700: '#344054',
  grey400: '#98a2b3',
  grey200: '#eaecf0',
  grey100: '#f2f4f7',
  grey50: '#f9fafb',
  spaceMdX: '16px',
  spaceMdY: '16px',
  spaceLgX: '24px',
  spaceLgY: '24px',
  spaceMlX: '32px',
  spaceMlY: '32px',
  burgerMenuPublicTransitionDuration: '.2s',
  burgerMenuLoggedInTransitionDuration: '.4s',
} as const

export type DesignTokens = typeof designTokens
