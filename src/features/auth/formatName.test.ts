import { expect, it } from 'vitest'
import { formatFirstName, formatFullName } from './formatName'

it.each([
  ['jOHN paul', 'John'],
  ['', 'friend'],
  [' john', 'friend'],
  [undefined, 'friend'],
])('greets %j as %s', (name, greeting) => expect(formatFirstName(name)).toBe(greeting))

it.each([
  ["JEAN-LUC o'neil", "Jean-Luc O'Neil"],
  ['anne  marie', 'Anne  Marie'],
  [undefined, ''],
])('writes %j as %j', (name, written) => expect(formatFullName(name)).toBe(written))
