import { StyleSheet } from 'react-native'
import { calcDesignSize, colors, space } from '@/ui/tokens'

export const styles = StyleSheet.create({
  card: {
    gap: space('spacing_8'),
    padding: space('spacing_16'),
    borderRadius: calcDesignSize(20),
    borderWidth: calcDesignSize(0.5),
    borderColor: colors['grey-20'],
    backgroundColor: colors['primary-white'],
  },
  firstLine: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: space('spacing_8'),
  },
  step: { gap: space('spacing_4'), padding: space('spacing_8'), borderRadius: calcDesignSize(12) },
  currentStep: { backgroundColor: '#f3f7fe' },
  stepContent: { flexDirection: 'row', gap: space('spacing_8') },
  dimmed: { opacity: 0.5 },
  stepTexts: { flex: 1, gap: calcDesignSize(2), paddingRight: calcDesignSize(28) },
  tick: { position: 'absolute', top: calcDesignSize(8), right: calcDesignSize(8) },
})
