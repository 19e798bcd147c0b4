import { render } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { ProgressOfReferral } from './friends/ProgressOfReferral'
import { EarlyAccess } from './waitlist/EarlyAccess'
import { Waitlist } from './waitlist/Waitlist'

const link = vi.hoisted(() => ({ params: {} }))
vi.mock('@/services/navigation/useRouteParams', () => ({ useRouteParams: () => link.params }))
vi.mock('@/ui/screens/GoBack', () => ({ GoBack: () => 'goes back' }))

const button = '{"text":"Pay here"}'

it.each([
  [EarlyAccess, { headerTitle: 'Pay here', leftButtonProps: button, rightButtonProps: button }],
  [EarlyAccess, {}],
  [ProgressOfReferral, { item: '{"id":"1","stepsDone":1}' }],
  [ProgressOfReferral, {}],
  [Waitlist, { flow: 'toString' }],
  [Waitlist, {}],
])('%o shows nothing if a link opens it with %j', (Screen, params) => {
  link.params = params
  expect(render(<Screen />).container.textContent).toBe('goes back')
})
