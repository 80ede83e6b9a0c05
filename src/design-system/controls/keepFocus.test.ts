/*
 * Disables or removes the focused control and checks where the focus is afterwards. "List" is
 * chosen over the earlier link "Home" because it shares the closest remaining parent.
 */
import { expect, it } from 'vitest'
import { keepFocus } from './keepFocus'

it.each([
  [
    'the row before',
    '<div><button>Add</button></div><div id="gone"><input /><button>Delete</button></div>',
    'Add',
  ],
  [
    'the field of a removed chip',
    '<a href="#">Home</a><p><i id="gone"><b tabindex="0">Remove</b></i><button>List</button></p>',
    'List',
  ],
  [
    'the button beside it, if it is disabled instead of removed',
    '<button>Search</button><button>Clear</button>',
    'Search',
  ],
])('moves the focus from a removed or disabled button to %s', async (_place, html, next) => {
  document.body.innerHTML = html
  const pressed = document.querySelector<HTMLButtonElement>('#gone :last-child, button:last-child')!
  pressed.focus()
  // Not awaited yet: the call notes the surroundings at once, and the change must happen before
  // the next tick.
  const kept = keepFocus()
  document.querySelector('#gone')?.remove()
  pressed.disabled = true
  await kept
  expect(document.activeElement?.textContent).toBe(next)
})
