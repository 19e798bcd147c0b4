/**
 * Text fields show their focus by the caret. Without `outlineStyle`, browsers ignore the width and draw their own ring.
 */
export const noFocusRing = { outlineStyle: 'solid', outlineWidth: 0 } as const
