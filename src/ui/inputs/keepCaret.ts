import type { TextInputProps } from 'react-native'

/** Phones keep the caret in place when the app changes the text of a field. */
export const keepCaret: TextInputProps['onChange'] = undefined
