const parts = (version: string) =>
  version.split('.').map(part => {
    const number = Number(part)
    if (!Number.isInteger(number)) throw new Error(`Not a version: ${version}`)
    return number
  })

/** Compares the versions number by number: 1.10.0 is later than 1.9.0. Throws if a text is not a version. */
export function isVersionAtLeast(version: string, minimum: string): boolean {
  const [has, needs] = [parts(version), parts(minimum)]
  for (let index = 0; index < Math.max(has.length, needs.length); index++) {
    const difference = (has[index] ?? 0) - (needs[index] ?? 0)
    if (difference !== 0) return difference > 0
  }
  return true
}
