import { expect, it } from 'vitest'
import { keepFocus } from './keepFocus'

it.each([
  [
    'the row before',
    '<div><button>Add</button></div><div id="gone"><input /><button>Delete</button></div>',
    'Add',
  ],
  [
    'the field of a chip',
    '<a href="#">Home</a><p><i id="gone"><b tabindex="0">Remove</b></i><button>List</button></p>',
    'List',
  ],
  [
    'what stands by, when it can only be pressed once',
    '<button>Search</button><button>Clear</button>',
    'Search',
  ],
])('leads from a button that goes to %s', async (_place, html, next) => {
  document.body.innerHTML = html
  const pressed = document.querySelector<HTMLButtonElement>('#gone :last-child, button:last-child')!
  pressed.focus()
  const kept = keepFocus()
  document.querySelector('#gone')?.remove()
  pressed.disabled = true
  await kept
  expect(document.activeElement?.textContent).toBe(next)
})
