/** A text field shows its focus by the caret. Without a style a browser draws its own ring whatever the width. */
export const noFocusRing = { outlineStyle: 'solid', outlineWidth: 0 } as const
