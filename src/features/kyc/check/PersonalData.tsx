import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import type { KycPersonalInfo } from '@/features/customer/identity/kycModel'
import { getCountryName } from '@/ui/format/countryNames'
import { Icon } from '@/ui/primitives/Icon'
import { Text } from '@/ui/primitives/Text'
import { Touchable } from '@/ui/primitives/Touchable'
import { calcDesignSize, colors } from '@/ui/tokens'
import { cardStyle } from './cardStyle'

interface PersonalDataProps {
  info?: KycPersonalInfo
  /** Shown in the corner of the card. */
  badge: ReactNode
  /** Without it, "Edit" is dimmed and does nothing. */
  onEdit?: () => void
}

const joinPresent = (parts: (string | undefined)[], separator: string) =>
  parts.filter(Boolean).join(separator)

function personalLines({ dob, nationality, addresses }: KycPersonalInfo) {
  const { street, postCode, town, state, country } = addresses?.[0] ?? {}
  return [
    joinPresent([dob, getCountryName(nationality)], '  • '),
    joinPresent([street, postCode, town, state, getCountryName(country)], ', '),
  ]
}

export const PersonalData = ({ info = {}, badge, onEdit }: PersonalDataProps) => (
  <View style={styles.section}>
    <View style={styles.heading}>
      <Text size={20} weight="semi-bold" role="heading">
        Personal data
      </Text>
      <Touchable hitSlop={10} onPress={onEdit} style={!onEdit && styles.off}>
        <Text size={16} color={colors['blue-50']}>
          Edit
        </Text>
      </Touchable>
    </View>
    <View style={[cardStyle, styles.card]}>
      <Icon name="user" size={calcDesignSize(24)} color={colors['blue-50']} />
      <View style={styles.texts}>
        <View style={styles.nameLine}>
          <Text size={17} style={styles.name}>
            {joinPresent([info.firstName, info.lastName], ' ')}
          </Text>
          {badge}
        </View>
        {personalLines(info).map((line, index) => (
          <Text key={index} size={13} color={colors['grey-60']}>
            {line}
          </Text>
        ))}
      </View>
    </View>
  </View>
)

const styles = StyleSheet.create({
  section: { gap: calcDesignSize(8) },
  heading: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  off: { opacity: 0.6 },
  card: { alignItems: 'flex-start' },
  texts: { flex: 1, gap: calcDesignSize(4) },
  nameLine: { flexDirection: 'row', alignItems: 'flex-start', gap: calcDesignSize(8) },
  // So that a long name wraps instead of pushing the badge out of the card.
  name: { flex: 1, minWidth: 0 },
})
