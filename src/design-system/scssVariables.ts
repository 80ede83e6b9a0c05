import { inject, ref, type App, type Ref } from 'vue'
import { designTokens, type DesignTokens } from './tokens'

/** The types of the tokens' values: colours stay strings, measures and durations become numbers. */
type TokenValues = {
  -readonly [Name in keyof DesignTokens]: DesignTokens[Name] extends `#${string}` ? string : number
}

/** The design tokens, and the style values that components set while the app runs. */
export interface StyleVariables extends TokenValues {
  /** The space in pixels that the public footer keeps free for a panel fixed over it. */
  publicFooterBottomOffset: number
}

type Name = keyof StyleVariables

export type ScssVariables = ReturnType<typeof createScssVariables>

function createScssVariables() {
  const _scssVariables: Partial<Record<Name, Ref<unknown>>> = {}

  /** Returns a ref even if the value isn't set yet, so that components can already watch it. */
  function getRef<N extends Name>(name: N): Ref<StyleVariables[N] | undefined> {
    return (_scssVariables[name] ??= ref()) as Ref<StyleVariables[N] | undefined>
  }
  const get = <N extends Name>(name: N) => _scssVariables[name]?.value as StyleVariables[N] | undefined
  const set = <N extends Name>(name: N, value: StyleVariables[N]) => {
    getRef(name).value = value
  }
  return { _scssVariables, get, getRef, set }
}

const defaultKey = 'scssVariables'

export const scssVariables = {
  install(app: App, { injectKey = defaultKey }: { injectKey?: string } = {}) {
    const variables = createScssVariables()
    app.provide(injectKey, variables)
    app.config.globalProperties.$scssVariables = variables

    for (const [name, text] of Object.entries(designTokens)) {
      const number = Number.parseFloat(text)
      variables.set(name as Name, Number.isNaN(number) ? (text as never) : (number as never))
    }
  },
}

export function useScssVariables(key = defaultKey): ScssVariables {
  const variables = inject<ScssVariables | undefined>(key, undefined)
  if (!variables) throw new Error('It might that you forgot to apply app.use(scssVariables)')
  return variables
}

declare module 'vue' {
  interface ComponentCustomProperties {
    $scssVariables: ScssVariables
  }
}
