import { StyleSheet } from 'react-native'
import { calcDesignSize, colors, figureFont, space } from '@/ui/tokens'

const badge = calcDesignSize(36)

export const styles = StyleSheet.create({
  page: { gap: space('spacing_8'), paddingBottom: space('spacing_40') },
  card: {
    padding: space('spacing_16'),
    borderRadius: calcDesignSize(20),
    borderWidth: calcDesignSize(0.5),
    borderColor: colors['grey-20'],
    backgroundColor: colors['primary-white'],
  },
  sides: { flexDirection: 'row', gap: space('spacing_8') },
  side: { flex: 1, gap: space('spacing_8') },
  logo: { borderRadius: calcDesignSize(20) },
  arrow: {
    position: 'absolute',
    left: '50%',
    top: '50%',
    width: badge,
    height: badge,
    marginLeft: -badge / 2,
    marginTop: -badge / 2,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: badge / 2,
    borderWidth: calcDesignSize(0.5),
    borderColor: colors['grey-20'],
    backgroundColor: colors['primary-white'],
  },
  rate: { flexDirection: 'row', alignItems: 'center', gap: space('spacing_8') },
  figures: { ...figureFont, flexShrink: 1 },
  amount: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  providers: { gap: space('spacing_8') },
  fade: { position: 'absolute', left: 0, right: 0, bottom: 0, pointerEvents: 'none' },
})
