import {
  enableAutoUnmount,
  flushPromises,
  mount,
  type MountingOptions,
  type VueWrapper,
} from '@vue/test-utils'
import { afterEach } from 'vitest'
import type { Component, Plugin } from 'vue'
import { createMemoryHistory, createRouter, type Router } from 'vue-router'
import { markServicesReady, setI18n, setStore } from '@/core/sharedInstances'
import { installUiFramework } from '@/design-system/installUiFramework'
import { scssVariables } from '@/design-system/scssVariables'
import { createAppI18n } from '@/i18n'
import { createStore, type AppStore } from '@/store'

enableAutoUnmount(afterEach)
afterEach(() => document.body.replaceChildren())

interface Options extends Pick<MountingOptions<never>, 'slots' | 'attrs'> {
  props?: Record<string, unknown>
  /**
   * A new store by default. If its actions send requests, the test also needs `answerRequests` or `useLocalBackend`.
   */
  store?: AppStore
  /** By default, a router that shows an empty page for every path. */
  router?: Router
  /** More plugins that the component needs. */
  plugins?: Plugin[]
}

/** Mounts a component as the app does: with Quasar, English texts, a store and a router. */
export async function mountApp(
  component: Component,
  { props, slots, attrs, store = createStore(), router = emptyRouter(), plugins = [] }: Options = {},
): Promise<VueWrapper> {
  const { i18n } = createAppI18n()
  setI18n(i18n.global)
  setStore(store)
  markServicesReady()

  const wrapper = mount(component, {
    props,
    slots,
    attrs,
    attachTo: document.body.appendChild(document.createElement('div')),
    global: {
      plugins: [
        { install: installUiFramework },
        i18n,
        router,
        store as unknown as Plugin,
        scssVariables,
        ...plugins,
      ],
    },
  })
  await flushPromises()
  return wrapper
}

const emptyRouter = () =>
  createRouter({
    history: createMemoryHistory(),
    routes: [{ path: '/:path(.*)*', component: { render: () => null } }],
  })
