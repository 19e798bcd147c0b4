import { expect, test } from 'vitest'
import { checkPassword, type PasswordRule } from './passwordRules'

test.each<[string, PasswordRule[]]>([
  ['Abcdefg1', []],
  ['Aaab111*!#$()*+-,;@[]^_{}', []],
  [`Ab1${'xyz'.repeat(9)}`, []],
  [`Ab1${'xyz'.repeat(9)}x`, ['maxLength']],
  ['Abcde1', ['minLength']],
  ['Abbbbcd1', ['noConsecutiveRepeats']],
  ['abcdefg1', ['hasUpperCase']],
  ['ÁBCDEFG1', ['hasLowerCase', 'allowedSpecialChars']],
  ['Abcdefg٣', ['hasNumber', 'allowedSpecialChars']],
  ['Abcdef.1', ['allowedSpecialChars']],
  ['Abcdef=1', ['allowedSpecialChars']],
  ['Abcdef 1', ['allowedSpecialChars', 'noWhitespace']],
])('%j breaks %j', (password, broken) => {
  const { requirements, allRequirementsMet } = checkPassword(password)
  expect(requirements.filter(({ isMet }) => !isMet).map(({ key }) => key)).toEqual(broken)
  expect(allRequirementsMet).toBe(broken.length === 0)
})

test('an empty password meets none of the rules', () => {
  expect(checkPassword('').requirements.some(({ isMet }) => isMet)).toBe(false)
})
