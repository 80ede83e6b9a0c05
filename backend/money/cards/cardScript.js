// Runs in the browser, in place of the card provider's script, and offers the same calls.
{
  // Each entry pairs a formatter, which gets only the digits of the input, with a check of the
  // formatted text. The check returns a message, or false when the text is fine.
  const kinds = {
    cardNumber: {
      label: 'Card number',
      placeholder: '1234 1234 1234 1234',
      // The lookahead adds a space only if another digit follows, so 42424 becomes "4242 4" while
      // 4242 stays as it is.
      format: (digits) => digits.slice(0, 16).replace(/(\d{4})(?=\d)/g, '$1 '),
      // A full text has 19 characters: 16 digits and 3 spaces.
      error: (text) => text.length < 19 && 'Your card number is incomplete.',
    },
    cardExpiry: {
      label: 'Expiry date',
      placeholder: 'MM / YY',
      // The digits 1227 become "12 / 27", which has the 7 characters that the check below expects.
      format: (digits) => digits.slice(0, 4).replace(/(\d\d)(?=\d)/, '$1 / '),
      error(text) {
        const [month, year] = text.split(' / ').map(Number)
        if (text.length < 7 || month < 1 || month > 12) return 'Your card’s expiry date is invalid.'
        // Date counts months from 0, so the typed month points to the first day of the following
        // one. For "12 / 27" that is 1 January 2028, and the card stays valid through December
        // 2027.
        return new Date(2000 + year, month) <= new Date() && 'Your card’s expiry date is in the past.'
      },
    },
    cardCvc: {
      label: 'Security code',
      placeholder: 'CVC',
      format: (digits) => digits.slice(0, 4),
      error: (text) => text.length < 3 && 'Your card’s security code is incomplete.',
    },
  }

  /** The inputs of each card field. The page only gets the field, so it can't read the card's number. */
  const inputs = new WeakMap()

  function createField(kind, { style }) {
    const { label, placeholder, format, error } = kinds[kind]
    const input = Object.assign(document.createElement('input'), { placeholder, inputMode: 'numeric' })
    input.setAttribute('aria-label', label)
    const handlers = []

    // While the user types, a text can be wrong only once it has its full length.
    function tell(isTyping) {
      // The placeholder's length serves as the full length of a text, so changing a placeholder
      // also changes when errors appear. An empty input that the user leaves isn't reported here.
      const isDue = isTyping ? input.value.length >= placeholder.length : input.value
      const message = isDue && error(input.value)
      input.setAttribute('aria-invalid', Boolean(message))
      handlers.forEach((handler) => handler({ error: message ? { message } : undefined }))
    }
    input.oninput = () => {
      input.value = format(input.value.replace(/\D/g, ''))
      tell(true)
    }
    input.onchange = () => error(input.value) && tell(false)

    const field = {
      on: (name, handler) => void (name === 'change' && handlers.push(handler)),
      mount(selector) {
        const host = document.querySelector(selector).appendChild(document.createElement('div'))
        const sheet = document.createElement('style')
        sheet.textContent = `
          input { all: unset; width: 100%; font-size: ${style.base.fontSize}; color: ${style.base.color} }
          input::placeholder { color: ${style.base['::placeholder'].color} }
          input[aria-invalid='true'] { color: ${style.invalid.color} }`
        // The shadow root limits the sheet's "input" rules to this field.
        host.attachShadow({ mode: 'open' }).append(sheet, input)
      },
    }
    return { field, input, error: () => error(input.value) }
  }

  function elements() {
    const group = {}
    return {
      create(kind, options) {
        group[kind] = createField(kind, options)
        // The field leads to its whole group, so a payment that is given a single field can still
        // check and read its siblings. A second field of the same kind takes the first one's
        // place.
        inputs.set(group[kind].field, group)
        return group[kind].field
      },
    }
  }

  async function confirmCardPayment(clientSecret, { payment_method: { card } }) {
    const group = inputs.get(card)
    const message = Object.values(group)
      .map(({ error }) => error())
      .find(Boolean)
    // Invalid input is returned as an error and nothing is sent, whereas a failed request below
    // throws. Callers have to handle both.
    if (message) return { error: { message } }

    const reply = await fetch('/_local/card/confirm', {
      method: 'POST',
      headers: { 'Accept-Language': document.documentElement.lang },
      body: JSON.stringify({ clientSecret, number: group.cardNumber.input.value }),
    })
    if (!reply.ok) throw new Error('The card provider didn’t answer')
    return reply.json()
  }

  window.Stripe = () => ({ elements, confirmCardPayment })
}
