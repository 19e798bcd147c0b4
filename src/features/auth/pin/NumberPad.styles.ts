import { StyleSheet } from 'react-native'
import { calcDesignSize, colors } from '@/ui/tokens'

const keySize = calcDesignSize(72)

export const styles = StyleSheet.create({
  pad: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    rowGap: calcDesignSize(8),
  },
  place: {
    width: '30%',
    height: keySize,
    alignItems: 'center',
  },
  key: {
    width: keySize,
    height: keySize,
    borderRadius: keySize / 2,
    alignItems: 'center',
    justifyContent: 'center',
    userSelect: 'none',
  },
  pressedKey: { backgroundColor: colors['grey-20'] },
})
