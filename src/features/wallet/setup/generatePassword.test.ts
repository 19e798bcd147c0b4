import { expect, test, vi } from 'vitest'
import { randomBytes } from '@/platform/runtime'
import { generatePassword } from './generatePassword'

vi.mock('@/platform/runtime', { spy: true })

test('a password has 22 letters and digits, each as likely as any other', () => {
  expect(generatePassword()).toMatch(/^[a-zA-Z0-9]{22}$/)
  expect(generatePassword()).not.toBe(generatePassword())

  // Bytes from 248 on would make "a" to "h" more likely than the other characters.
  vi.mocked(randomBytes).mockReturnValueOnce(Uint8Array.from([248, 255, 247, ...Array(19).fill(0)]))
  expect(generatePassword().startsWith(`9${'a'.repeat(19)}`)).toBe(true)
})
