import { StyleSheet } from 'react-native'
import { calcDesignSize, colors, space } from '@/ui/tokens'

export const styles = StyleSheet.create({
  banner: {
    width: '100%',
    overflow: 'hidden',
    borderRadius: calcDesignSize(20),
    borderWidth: calcDesignSize(0.5),
    borderColor: colors['grey-30'],
    backgroundColor: colors['primary-white'],
  },
  headlines: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    padding: space('spacing_20'),
    paddingTop: calcDesignSize(56),
  },
  skip: { flexDirection: 'row', alignItems: 'center', gap: space('spacing_4') },
  backupButton: { width: calcDesignSize(216), gap: space('spacing_6') },
})
