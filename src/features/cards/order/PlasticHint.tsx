import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { Animation } from '@/ui/primitives/Animation'
import { Touchable } from '@/ui/primitives/Touchable'
import { calcDesignSize } from '@/ui/tokens'
import { useOrderCardStore } from './orderCardStore'
import { rippleAnimation } from './rippleAnimation'

const PLAYS = 2

/** An animation that hints twice at pressing the card. A press switches the card between light and dark. */
export function PlasticHint() {
  const toggle = useOrderCardStore.use.togglePlasticCardTheme()
  const [play, setPlay] = useState(1)
  return (
    <Touchable onPress={toggle} aria-label="Change the design">
      <Animation
        key={play}
        source={rippleAnimation}
        loop={false}
        style={styles.animation}
        onFinish={() => setPlay(last => Math.min(last + 1, PLAYS))}
      />
    </Touchable>
  )
}

const styles = StyleSheet.create({ animation: { width: calcDesignSize(150), height: calcDesignSize(150) } })
