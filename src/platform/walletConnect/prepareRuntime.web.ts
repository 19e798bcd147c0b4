/** A browser has everything that the library looks for. */
export function prepareRuntime(): void {}
