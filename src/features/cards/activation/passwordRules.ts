const ALLOWED = /^[a-zA-Z0-9!#$()*+\-,;@[\]^_{}]+$/

/** The card provider's rules for the password of online payments. An empty password meets none of them. */
const RULES = {
  minLength: { text: 'Minimum 8 characters long', isMet: password => password.length >= 8 },
  maxLength: {
    text: 'Maximum 30 characters long',
    isMet: password => password.length >= 1 && password.length <= 30,
  },
  hasNumber: { text: 'Contains at least 1 number', isMet: password => /[0-9]/.test(password) },
  hasLowerCase: { text: 'Contains at least 1 lower case letter', isMet: password => /[a-z]/.test(password) },
  hasUpperCase: { text: 'Contains at least 1 upper case letter', isMet: password => /[A-Z]/.test(password) },
  noConsecutiveRepeats: {
    text: 'Must not include more than 3 consecutive repeatable characters',
    isMet: password => password !== '' && !/(.)\1{3}/su.test(password),
  },
  allowedSpecialChars: {
    text: 'The following special symbols are allowed: ! # $ ( ) * + - , ; @ [ ] ^ _ { }',
    isMet: password => ALLOWED.test(password),
  },
  noWhitespace: {
    text: 'Whitespace character is not allowed',
    isMet: password => password !== '' && !/\s/.test(password),
  },
} satisfies Record<string, { text: string; isMet: (password: string) => boolean }>

export type PasswordRule = keyof typeof RULES

export function checkPassword(password: string) {
  const requirements = Object.entries(RULES).map(([key, { text, isMet }]) => ({
    key: key as PasswordRule,
    text,
    isMet: isMet(password),
  }))
  return { requirements, allRequirementsMet: requirements.every(({ isMet }) => isMet) }
}
