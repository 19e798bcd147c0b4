import type { TextInputProps } from 'react-native'

/** Phones keep the caret in place by themselves when a field's text is set anew. */
export const keepCaret: TextInputProps['onChange'] = undefined
