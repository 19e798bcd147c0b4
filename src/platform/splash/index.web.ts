/** A page starts without a splash picture. */
export const hideSplash = (): void => {}
