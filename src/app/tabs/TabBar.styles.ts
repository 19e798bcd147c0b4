import { Platform, StyleSheet } from 'react-native'
import { calcDesignSize, colors } from '@/ui/tokens'

export const styles = StyleSheet.create({
  bar: { position: 'absolute', left: 0, right: 0, bottom: 0 },
  fade: { height: calcDesignSize(96), paddingHorizontal: calcDesignSize(28) },
  row: {
    flexDirection: 'row',
    justifyContent: 'space-evenly',
    paddingVertical: calcDesignSize(6),
    borderRadius: calcDesignSize(36),
    borderWidth: calcDesignSize(0.5),
    borderColor: colors['grey-20'],
    overflow: 'hidden',
    backgroundColor: colors[Platform.OS === 'ios' ? 'primary-white-translucent' : 'primary-white'],
  },
  button: {
    width: calcDesignSize(60),
    height: calcDesignSize(60),
    alignItems: 'center',
    justifyContent: 'center',
    gap: calcDesignSize(4),
  },
})
