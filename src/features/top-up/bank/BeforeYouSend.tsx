import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { settings } from '@/platform/settings'
import { handleCopy } from '@/ui/helpers/copy'
import { Icon, type IconName } from '@/ui/primitives/Icon'
import { Text } from '@/ui/primitives/Text'
import { Touchable } from '@/ui/primitives/Touchable'
import { ComponentContainer } from '@/ui/rows/ComponentContainer'
import { calcDesignSize, colors, figureFont, space } from '@/ui/tokens'

interface BeforeYouSendProps {
  /** The reference that the customer has to write on the transfer. */
  bankReferenceId?: string
  fullName: string
}

/** What the customer must know so that the transfer arrives. */
export const BeforeYouSend = ({ bankReferenceId, fullName }: BeforeYouSendProps) => (
  <ComponentContainer customStyle={styles.card}>
    <Line icon="bookmark">
      <Text size={17}>
        Do not forget to use your
        <Strong> reference</Strong>
      </Text>
      {!!bankReferenceId && (
        <View style={styles.reference}>
          <Text size={17} weight="semi-bold" color={colors['blue-50']} style={styles.figures}>
            {bankReferenceId}
          </Text>
          <Touchable
            aria-label="Copy Reference"
            hitSlop={10}
            onPress={() => void handleCopy('Reference', bankReferenceId)}
          >
            <Icon name="copy" size={calcDesignSize(24)} color={colors['blue-50']} />
          </Touchable>
        </View>
      )}
    </Line>
    <Line icon="landmark">
      <Text size={17}>
        {'The beneficiary is\n'}
        <Strong>{settings.BANK_BENEFICIARY_NAME}</Strong>
      </Text>
    </Line>
    <Line icon="user">
      <Text size={17}>
        {'The name on your bank account is\n'}
        <Strong>{fullName}</Strong>
      </Text>
    </Line>
  </ComponentContainer>
)

const Strong = ({ children }: { children: string }) => (
  <Text size={17} weight="bold" color={colors['blue-50']}>
    {children}
  </Text>
)

const Line = ({ icon, children }: { icon: IconName; children: ReactNode }) => (
  <View style={styles.line}>
    <Icon name={icon} size={calcDesignSize(24)} color={colors['grey-70']} />
    <View style={styles.texts}>{children}</View>
  </View>
)

const styles = StyleSheet.create({
  card: { gap: space('spacing_16') },
  line: { flexDirection: 'row', gap: space('spacing_12') },
  texts: { flex: 1, gap: space('spacing_4') },
  reference: { flexDirection: 'row', alignItems: 'center', gap: space('spacing_8') },
  figures: { ...figureFont, flexShrink: 1 },
})
