/** Phones keep the caret in place by themselves when the text is set anew. */
export const useCaretFromEnd = (_text: string) => ({})
