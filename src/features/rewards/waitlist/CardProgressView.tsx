/*
 * Shows how near the card is to its release: a line with the number of people ahead, a dotted
 * progress bar and a row of three stages. The counter is the only value that comes from outside.
 * The bar's fill and the highlighted stage are both fixed here and do not depend on each other, so
 * a move to another stage means changing FILL and the `isCurrent` mark together.
 */
import { StyleSheet, View } from 'react-native'
import { ProgressBarDots } from '@/ui/animated/ProgressBarDots'
import { formatNumber } from '@/ui/format/numbers'
import { Icon, type IconName } from '@/ui/primitives/Icon'
import { Text } from '@/ui/primitives/Text'
import { ComponentContainer } from '@/ui/rows/ComponentContainer'
import { calcDesignSize, colors } from '@/ui/tokens'

/**
 * The bar takes its position in steps, not as a fraction. With 2 steps and a fill of 0.76,
 * `currentStep` is 1.52, which is past the first step and about halfway to the second.
 */
const STEPS = 2
/** The part of the bar that is filled: the card has reached the stage "Early". */
const FILL = 0.76

/**
 * The pointer and the background of the current stage both use this colour, so they look like one
 * shape.
 */
const blue = colors['blue-50']

/** How far the card has come from the waiting list to the public release. */
export const CardProgressView = ({ counter }: { counter: number }) => (
  <ComponentContainer>
    <View style={styles.count}>
      <Icon name="users" size={calcDesignSize(24)} color={blue} />
      <Text size={17} weight="semi-bold" style={styles.text}>
        {`${formatNumber(counter)} friends ahead of you`}
      </Text>
    </View>
    <View style={styles.bar}>
      <ProgressBarDots
        steps={STEPS}
        currentStep={FILL * STEPS}
        width={calcDesignSize(310)}
        height={calcDesignSize(4)}
        dotDiameter={calcDesignSize(10)}
        stepToStepAnimationDuration={1500}
        backgroundBarStyle={styles.empty}
        filledBarContainerStyle={styles.round}
        filledBarStyle={styles.filled}
        backgroundDotStyle={styles.empty}
        filledDotStyle={styles.filled}
      />
    </View>
    <View style={styles.stages}>
      <Stage icon="hourglass" name="Waitlist" />
      <View>
        <View style={styles.pointer} />
        <Stage icon="rocket" name="Early" isCurrent />
      </View>
      <Stage icon="globe" name="Public" />
    </View>
  </ComponentContainer>
)

/**
 * The current stage swaps the colours: white on a blue background instead of blue on none. If
 * `isCurrent` is left out, the style array gets undefined, which React Native ignores.
 */
function Stage({ icon, name, isCurrent }: { icon: IconName; name: string; isCurrent?: boolean }) {
  const color = isCurrent ? colors['primary-white'] : blue
  return (
    <View style={[styles.stage, isCurrent && styles.current]}>
      <Icon name={icon} size={calcDesignSize(12)} color={color} />
      <Text size={11} color={color}>
        {name}
      </Text>
    </View>
  )
}

/**
 * The pointer is a small square turned by 45 degrees. Its absolute position keeps it from taking
 * up room, and `top` lifts it 3 units above the stage, so that only a corner sticks out towards
 * the bar.
 */
const styles = StyleSheet.create({
  count: { flexDirection: 'row', alignItems: 'center', gap: calcDesignSize(8) },
  text: { flexShrink: 1 },
  bar: { alignItems: 'center', marginTop: calcDesignSize(27) },
  round: { borderRadius: calcDesignSize(10) },
  empty: { backgroundColor: colors['blue-10'], borderRadius: calcDesignSize(10) },
  filled: { backgroundColor: blue, borderRadius: calcDesignSize(10) },
  stages: { flexDirection: 'row', justifyContent: 'space-between', marginTop: calcDesignSize(12) },
  stage: { flexDirection: 'row', alignItems: 'center', gap: calcDesignSize(4), padding: calcDesignSize(4) },
  current: { backgroundColor: blue, borderRadius: calcDesignSize(4) },
  pointer: {
    position: 'absolute',
    top: calcDesignSize(-3),
    alignSelf: 'center',
    width: calcDesignSize(8),
    height: calcDesignSize(8),
    backgroundColor: blue,
    transform: [{ rotate: '45deg' }],
  },
})
