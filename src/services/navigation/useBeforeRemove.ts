import { useNavigation } from '@react-navigation/native'
import { useEffect, useEffectEvent } from 'react'

/** What takes a screen out of its stack: a way back, a reset, or a move to another screen that lies below it. */
export interface Removal {
  type: 'GO_BACK' | 'POP' | 'RESET' | 'NAVIGATE' | (string & {})
  /** Where a move leads to. */
  routeName?: string
}

/** Runs as the screen is removed for good, not when another one covers it. */
export function useBeforeRemove(onRemoval: (removal: Removal) => void) {
  const navigation = useNavigation()
  const run = useEffectEvent(onRemoval)
  useEffect(
    () =>
      navigation.addListener('beforeRemove', ({ data: { action } }) =>
        run({ type: action.type, routeName: (action.payload as { name?: string } | undefined)?.name }),
      ),
    [navigation],
  )
}
