import { useEffect } from 'react'
import { StyleSheet } from 'react-native'
import Animated, {
  useAnimatedStyle,
  useSharedValue,
  withTiming,
  type SharedValue,
} from 'react-native-reanimated'
import { Picture } from '@/platform/picture'
import { Icon } from '../primitives/Icon'
import { ProfileSphere } from '../primitives/ProfileSphere'
import { Touchable } from '../primitives/Touchable'
import { calcDesignSize, colors } from '../tokens'
import { collapsing } from './collapse'
import { HINT_TIME } from './useHeader'

const [width, smallWidth] = [calcDesignSize(26), calcDesignSize(20)]
const [space, smallSpace] = [calcDesignSize(6), calcDesignSize(4)]

interface AvatarProps {
  scrollY: SharedValue<number>
  avatarUrl?: string
  hasNoAvatarUrl: boolean
  userColor: string
  showGearIcon: boolean
  gearHasShown: boolean
  onPress: () => void
}

/** The user's picture, which opens the settings. From time to time, a gear takes its place as a hint at them. */
export function Avatar(props: AvatarProps) {
  const { scrollY, avatarUrl, hasNoAvatarUrl, userColor, showGearIcon, gearHasShown, onPress } = props
  const turn = useTurn(showGearIcon, gearHasShown)

  const frame = useAnimatedStyle(() => ({ marginRight: collapsing(scrollY, space, smallSpace) }), [scrollY])
  const box = useAnimatedStyle(() => {
    const size = collapsing(scrollY, width, smallWidth)
    return { width: size, height: size }
  }, [scrollY])
  const gear = useAnimatedStyle(
    () => ({
      transform: [{ translateX: (1 - turn.get()) * width }, { scale: collapsing(scrollY, 1, 14 / 18) }],
    }),
    [scrollY, turn],
  )
  const picture = useAnimatedStyle(() => {
    const turned = turn.get()
    return { transform: [{ translateX: (turned < 1 ? -turned : 2 - turned) * width }] }
  }, [turn])

  return (
    <Animated.View style={frame}>
      <Touchable
        onPress={onPress}
        aria-label="Settings"
        hitSlop={10}
        testID="header-avatar"
        style={styles.touchable}
      >
        <Animated.View style={[styles.box, box]}>
          <Animated.View style={[styles.fill, hasNoAvatarUrl && { backgroundColor: userColor }, picture]}>
            {hasNoAvatarUrl && <ProfileSphere size={width} style={styles.sphere} />}
            {avatarUrl && <Picture source={{ uri: avatarUrl }} style={styles.sphere} />}
          </Animated.View>
          {gearHasShown && (
            <Animated.View style={[styles.fill, gear]} testID="header-gear" aria-hidden={!showGearIcon}>
              <Icon name="settings" size={calcDesignSize(18)} color={colors['grey-60']} />
            </Animated.View>
          )}
        </Animated.View>
      </Touchable>
    </Animated.View>
  )
}

/**
 * Goes from 0 (picture) to 1 (gear) to 2 (picture again). The old image always slides out to the left, and the new one
 * slides in from the right.
 */
function useTurn(showGearIcon: boolean, gearHasShown: boolean) {
  const turn = useSharedValue(0)
  useEffect(() => {
    if (!gearHasShown) return
    if (showGearIcon) turn.set(0)
    turn.set(withTiming(showGearIcon ? 1 : 2, { duration: HINT_TIME / 2 }))
  }, [showGearIcon, gearHasShown, turn])
  return turn
}

const styles = StyleSheet.create({
  touchable: { alignItems: 'center', justifyContent: 'center', padding: calcDesignSize(2) },
  box: { backgroundColor: colors['grey-20'], borderRadius: calcDesignSize(20), overflow: 'hidden' },
  fill: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
  },
  sphere: { height: '100%', width: '100%' },
})
