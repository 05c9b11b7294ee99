/*
 * Checks both directions of the bridge: a script must carry any text to the page unchanged, and
 * only an address of the same scheme, host and port may count as the chat's.
 */
import { isSameOrigin, scriptOf } from './bridge'

it('hands the page exactly what was said, whatever it holds', () => {
  const activities = [{ id: '1', text: `"it's" \\ \n\u2028 </script><script>alert(1)//` }]
  const script = scriptOf({ action: 'set activities', activities })
  expect(script).not.toMatch(/<|\u2028/)
  // The script is really run, since a look at its text wouldn't prove that both layers of escaping
  // undo each other.
  const handleMobileAppEvent = jest.fn()
  // oxlint-disable-next-line typescript/no-implied-eval, no-new-func
  new Function('BRNTchatbot', script)({ handleMobileAppEvent })
  expect(handleMobileAppEvent).toHaveBeenCalledWith(JSON.stringify({ action: 'set activities', activities }))
})

it.each([
  ['https://chat.example.com/a?b', true],
  ['https://CHAT.example.com', true],
  ['http://chat.example.com/', false],
  ['https://chat.example.com.evil.example/', false],
  ['https://chat.example.com@evil.example/', false],
  ['https://chat.example.com:8443/', false],
  ['about:blank', false],
  ['', false],
])('%s speaks for the chat: %s', (from, speaks) =>
  expect(isSameOrigin(from, 'https://chat.example.com/chatbot/index.html')).toBe(speaks),
)
