import { StyleSheet, View } from 'react-native'
import Animated, { FadeIn } from 'react-native-reanimated'
import { handleCopy } from '@/ui/helpers/copy'
import { Icon } from '@/ui/primitives/Icon'
import { Text } from '@/ui/primitives/Text'
import { Touchable } from '@/ui/primitives/Touchable'
import { calcDesignSize, colors } from '@/ui/tokens'
import type { CardSensitiveData } from '../cardDataApi'
import { cardHeight } from './stackMotion'

const inGroups = (digits: string) => digits.replace(/(.{4})/g, '$1 ')

/** The card's number and codes, drawn over the card. There is no exit animation, so that they disappear at once. */
export function CardDetails({ cardSensitiveData }: { cardSensitiveData: CardSensitiveData }) {
  const { card_number: number, expiration_date: expiry, security_password: code } = cardSensitiveData
  return (
    <Animated.View entering={FadeIn.duration(300)} style={styles.overlay}>
      {!!number && (
        <View style={styles.middle}>
          <View>
            <Label>Card number</Label>
            <Value>{inGroups(number)}</Value>
          </View>
          <Touchable
            aria-label="Copy card number"
            hitSlop={calcDesignSize(12)}
            onPress={() => void handleCopy('Card number', number)}
          >
            <Icon name="copy" size={calcDesignSize(24)} color={colors['primary-white']} />
          </Touchable>
        </View>
      )}
      {!!expiry && (
        <View style={styles.bottom}>
          <View style={styles.half}>
            <Label>EXP</Label>
            <Value>{expiry}</Value>
          </View>
          <View style={styles.half}>
            <Label>CVV</Label>
            <Value>{code}</Value>
          </View>
        </View>
      )}
    </Animated.View>
  )
}

const Label = ({ children }: { children: string }) => (
  <Text size={13} color="#FFFFFFB3">
    {children}
  </Text>
)

const Value = ({ children }: { children?: string }) => (
  <Text size={20} weight="semi-bold" color={colors['primary-white']}>
    {children}
  </Text>
)

const styles = StyleSheet.create({
  overlay: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    height: cardHeight,
    padding: calcDesignSize(16),
    justifyContent: 'flex-end',
    gap: calcDesignSize(20),
  },
  middle: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  bottom: { flexDirection: 'row' },
  half: { flex: 1 },
})
