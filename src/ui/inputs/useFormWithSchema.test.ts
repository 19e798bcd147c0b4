import { act, renderHook } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { object, string } from 'yup'
import { useFormWithSchema } from './useFormWithSchema'

const schema = object({ email: string().required('Required').email('Not an address') })

it('validates on submit, and from then on with every change', async () => {
  const send = vi.fn()
  const { result } = renderHook(() => {
    const form = useFormWithSchema(schema, { defaultValues: { email: '' }, mode: 'onChange' })
    return { form, message: form.formState.errors.email?.message, email: form.watch('email') }
  })
  const field = result.current.form.register('email')
  const type = (value: string) =>
    act(() => field.onChange({ target: { name: 'email', value }, type: 'change' }))
  const submit = () => act(() => result.current.form.handleSubmit(send)())

  await type('ana')
  expect(result.current).toMatchObject({ email: 'ana', message: undefined })

  await submit()
  expect(result.current.message).toBe('Not an address')
  expect(send).not.toHaveBeenCalled()

  await type('ana@example.com')
  expect(result.current.message).toBeUndefined()
  await submit()
  expect(send.mock.calls[0]?.[0]).toEqual({ email: 'ana@example.com' })
})

it('returns a new `watch` with every render, so that compiled components read the value again', () => {
  const { result, rerender } = renderHook(() => useFormWithSchema(schema))
  const before = result.current
  rerender()
  expect(result.current).not.toBe(before)
  expect(result.current.watch).not.toBe(before.watch)
})
