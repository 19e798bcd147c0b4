import { StyleSheet } from 'react-native'
import { calcDesignSize, colors } from '@/ui/tokens'
import { cardStyle } from './cardStyle'

export const styles = StyleSheet.create({
  body: { alignItems: 'center', gap: calcDesignSize(12), paddingTop: calcDesignSize(32) },
  track: {
    width: calcDesignSize(128),
    height: calcDesignSize(4),
    marginBottom: calcDesignSize(20),
    borderRadius: calcDesignSize(2),
    backgroundColor: colors['grey-40'],
    overflow: 'hidden',
  },
  bar: { height: '100%', borderRadius: calcDesignSize(2), backgroundColor: colors['grey-60'] },
  message: { ...cardStyle, alignSelf: 'stretch' },
  text: { flex: 1 },
})

export const filling = (milliseconds: number) =>
  ({
    animationName: { from: { width: '0%' }, to: { width: '100%' } },
    animationDuration: milliseconds,
    animationTimingFunction: 'ease-in-out',
    animationFillMode: 'both',
  }) as const

export const appearing = (afterMilliseconds: number) =>
  ({
    animationName: { from: { opacity: 0 }, to: { opacity: 1 } },
    animationDelay: afterMilliseconds,
    animationDuration: 500,
    animationFillMode: 'both',
  }) as const
