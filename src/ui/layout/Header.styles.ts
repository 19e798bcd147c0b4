import { StyleSheet } from 'react-native'
import { calcDesignSize, colors, fontFamilyOf, space } from '../tokens'

export const styles = StyleSheet.create({
  bar: {
    borderColor: colors['grey-40'],
    justifyContent: 'flex-end',
    left: 0,
    paddingBottom: calcDesignSize(4),
    paddingHorizontal: space('spacing_16'),
    position: 'absolute',
    right: 0,
    top: 0,
    zIndex: 1,
  },
  underSheet: { zIndex: 0 },
  row: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: calcDesignSize(8),
    justifyContent: 'space-between',
    width: '100%',
  },
  titleGroup: { alignItems: 'center', flexDirection: 'row', flexShrink: 1 },
  title: {
    color: colors['primary-black'],
    flexShrink: 1,
    fontFamily: fontFamilyOf('semi-bold'),
    fontWeight: '600',
  },
  backdrop: {
    backgroundColor: 'rgba(0,0,0,0.05)',
    left: 0,
    position: 'absolute',
    right: 0,
    top: 0,
    width: '100%',
    zIndex: 1,
  },
})
