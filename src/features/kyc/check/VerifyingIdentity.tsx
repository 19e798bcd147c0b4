import { View } from 'react-native'
import Animated from 'react-native-reanimated'
import { PageLayout } from '@/ui/layout/PageLayout'
import { Icon } from '@/ui/primitives/Icon'
import { Text } from '@/ui/primitives/Text'
import { calcDesignSize, colors } from '@/ui/tokens'
import { useVerifyingIdentity, WAITING_TIME } from './useVerifyingIdentity'
import { appearing, filling, styles } from './VerifyingIdentity.styles'

/** The time between two messages, in milliseconds. */
const MESSAGE_INTERVAL = 1500

export function VerifyingIdentity() {
  const { headerTitle, headerSubtitle, messages } = useVerifyingIdentity()
  return (
    <PageLayout headerTitle={headerTitle} subtitle={headerSubtitle}>
      <View style={styles.body}>
        <View style={styles.track} role="progressbar" aria-label={headerTitle}>
          <Animated.View style={[styles.bar, filling(WAITING_TIME)]} />
        </View>
        {messages.map(({ title, icon }, index) => (
          <Animated.View key={title} style={[styles.message, appearing((index + 1) * MESSAGE_INTERVAL)]}>
            <Icon name={icon} size={calcDesignSize(24)} color={colors['blue-50']} />
            <Text size={17} style={styles.text}>
              {title}
            </Text>
          </Animated.View>
        ))}
      </View>
    </PageLayout>
  )
}
