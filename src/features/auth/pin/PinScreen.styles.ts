import { StyleSheet } from 'react-native'
import { calcDesignSize, colors, space } from '@/ui/tokens'

export const styles = StyleSheet.create({
  page: { flexGrow: 1 },
  entry: {
    flex: 1,
    justifyContent: 'space-between',
  },
  /** Positioned absolutely below the texts, so that nothing moves when it appears. */
  banner: {
    position: 'absolute',
    top: '100%',
    left: 0,
    right: 0,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space('spacing_10'),
    marginTop: space('spacing_16'),
    paddingVertical: space('spacing_12'),
    paddingHorizontal: space('spacing_16'),
    borderRadius: calcDesignSize(16),
    backgroundColor: colors['red-10'],
  },
  dots: {
    height: calcDesignSize(48),
    justifyContent: 'center',
  },
  bottom: { gap: space('spacing_16') },
  action: {
    height: calcDesignSize(48),
    alignItems: 'center',
    justifyContent: 'center',
  },
})
