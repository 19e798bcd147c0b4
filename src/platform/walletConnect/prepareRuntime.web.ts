/** A browser already has everything that the library needs. */
export function prepareRuntime(): void {}
