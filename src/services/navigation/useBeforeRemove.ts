import { useNavigation } from '@react-navigation/native'
import { useEffect, useEffectEvent } from 'react'

/** The action that closes a screen: going back, a reset, or navigating to a screen that is open below it. */
export interface Removal {
  type: 'GO_BACK' | 'POP' | 'RESET' | 'NAVIGATE' | (string & {})
  /** The target of a navigation. */
  routeName?: string
}

/** Runs when the screen is about to be removed from its stack, not when another screen covers it. */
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
