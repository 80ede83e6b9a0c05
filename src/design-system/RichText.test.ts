// @vitest-environment jsdom
import { mount } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { createMemoryHistory, createRouter } from 'vue-router'
import type { NavigationRequest } from '@/core/navigation/pemixRoute'
import { setI18n } from '@/core/sharedInstances'
import { createAppI18n } from '@/i18n'
import { openOutsideApp } from '@/plugins/inAppBrowser'
import RichText from './RichText.vue'

vi.mock('@/plugins/inAppBrowser')
// As in the phone app, the back end has another address than the page.
vi.mock('@/core/config', () => ({ config: { APP_BASE_PATH: 'https://my.orvia.example' } }))

const component = { render: () => null }
const screens = [':_(.*)*', 'blog/:category/:slug', 'a/:specialist', 'help-store/:company', 'tests/:slug']
const children = screens.map((path) => ({ path, component }))
const $router = createRouter({
  history: createMemoryHistory(),
  routes: [{ path: '/customer', children }],
})

it.each([
  ['https://other.example/a', 'outside the app'],
  ['/ro/blog/mind/why-we-dream?from=mail#notes', '/customer/blog/mind/why-we-dream?from=mail#notes'],
  ['https://my.orvia.example/en/blog/mind/why-we-dream', '/customer/blog/mind/why-we-dream'],
  ['https://my.orvia.example/en/blog/mind/why-we-dream', 'in place', '/provider/chat'],
  ['/en/a/andrei-munteanu#about-me', '/customer/a/andrei-munteanu#about-me'],
  ['/en/help-store', '/customer/help-store/pemix'],
  ['/ro/teste/burnout', '/customer/teste/burnout'],
  ['/en/contact?from=blog#form', 'website: /en/contact?from=blog#form'],
  ['https://my.orvia.example/en/contact', 'in place'],
  ['https://my.orvia.example/rest/file', 'in place'],
  ['/customer/journal', 'in place'],
  ['#notes', 'in place'],
  ['tel:112', 'in place'],
])('a link to %s opens %s', (address, place, page = '/customer/blog') => {
  setI18n(createAppI18n().i18n.global)
  history.replaceState(null, '', page)
  const ways: unknown[] = []
  vi.mocked(openOutsideApp).mockImplementation(
    (opened) => void ways.push(opened === address && 'outside the app'),
  )
  const open = ({ location, toPath }: NavigationRequest) =>
    ways.push(location ? `${location}: ${toPath}` : toPath)
  const text = mount(RichText, {
    props: { html: `<a href="${address}"><b>there</b></a>` },
    global: { mocks: { $router, $pemixRoute: open } },
  })
  const click = new MouseEvent('click', { bubbles: true, cancelable: true })
  text.get('b').element.dispatchEvent(click)
  if (!click.defaultPrevented) ways.push('in place')
  expect(ways).toEqual([place])
})

it.each([
  // Addresses of links that would replace the app are removed.
  ['<svg><a href="https://other.example"><text>x</text></a></svg>', '<svg><a><text>x</text></a></svg>'],
  ['<svg><a xlink:href="https://other.example"></a></svg>', '<svg><a></a></svg>'],
  ['<map><area href="https://other.example"></map>', '<map><area></map>'],
  ['<math href="https://other.example"><mi href="/a">x</mi></math>', '<math><mi>x</mi></math>'],
  // Attributes that could cover the app are removed, too.
  [
    '<button popovertarget="all">x</button><p popover="" id="all">y</p>',
    '<button>x</button><p id="all">y</p>',
  ],
  ['<button commandfor="all" command="show-modal">x</button>', '<button command="show-modal">x</button>'],
  // A session token in a link could sign the reader in to a stranger's account.
  [
    '<a href="https://my.orvia.example/en?explicitAuth=x">x</a>',
    '<a href="https://my.orvia.example/en">x</a>',
  ],
  // An editor's comment is removed, but not the text beside it.
  ['<p><!--StartFragment-->Sleeps &lt;5 hours</p>', '<p>Sleeps &lt;5 hours</p>'],
  // Tables scroll in a box.
  ['<table></table>', '<div class="rich-text__table"><table></table></div>'],
  // The address of a picture is harmless and stays.
  ['<svg><image href="/a.png"></image></svg>', '<svg><image href="/a.png"></image></svg>'],
])('shows %s as %s', (html, shown) => {
  expect(mount(RichText, { props: { html } }).element.innerHTML).toBe(shown)
})
