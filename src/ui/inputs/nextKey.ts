/** For a field whose keyboard has the key "next", which leads on to another field. */
export const nextKey = (goOn: () => void) =>
  ({ enterKeyHint: 'next', submitBehavior: 'submit', onSubmitEditing: goOn }) as const
