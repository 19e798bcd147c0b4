import type { ViewStyle } from 'react-native'
import { calcDesignSize, colors } from '@/ui/tokens'

/** A white card with a border, and an icon to the left of its text. */
export const cardStyle: ViewStyle = {
  flexDirection: 'row',
  alignItems: 'center',
  gap: calcDesignSize(12),
  padding: calcDesignSize(16),
  borderRadius: calcDesignSize(20),
  borderWidth: calcDesignSize(0.5),
  borderColor: colors['grey-20'],
  backgroundColor: colors['primary-white'],
}
