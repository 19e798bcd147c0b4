import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import Animated from 'react-native-reanimated'
import { useWindowSize } from '../useWindowSize'
import { calcDesignSize, colors } from '../tokens'

const PIECES = 100
const PIECES_IN_AREA = 24
const PALETTE = ['blue-50', 'green-50', 'yellow-50', 'orange-50', 'red-50'] as const

const between = (least: number, most: number) => least + Math.random() * (most - least)

/** A piece flies up from the bottom of the page, falls, and fades out while it falls. */
function createPiece(width: number, height: number) {
  const drift = between(-0.5, 0.5) * width
  const peak = between(0.55, 0.95) * height
  const turn = between(360, 1080)
  return {
    backgroundColor: colors[PALETTE[Math.floor(between(0, PALETTE.length))]!],
    width: calcDesignSize(between(5, 10)),
    height: calcDesignSize(between(8, 14)),
    animationName: {
      '0%': { opacity: 1, transform: [{ translateX: 0 }, { translateY: 0 }, { rotate: '0deg' }] },
      '30%': {
        opacity: 1,
        transform: [{ translateX: drift * 0.6 }, { translateY: -peak }, { rotate: `${turn * 0.3}deg` }],
      },
      '100%': {
        opacity: 0,
        transform: [{ translateX: drift }, { translateY: 0 }, { rotate: `${turn}deg` }],
      },
    },
    animationDuration: between(3500, 5000),
    animationTimingFunction: 'ease-out',
    animationFillMode: 'forwards',
  } as const
}

interface ConfettiProps {
  /** The part of the page to cover. Default: the whole page. */
  area?: { width: number; height: number }
}

/** One burst of confetti. It doesn't block presses on the content behind it. */
export function Confetti({ area }: ConfettiProps) {
  const page = useWindowSize()
  const { width, height } = area ?? page
  const count = area ? PIECES_IN_AREA : PIECES
  const [pieces] = useState(() => Array.from({ length: count }, () => createPiece(width, height)))
  return (
    <View aria-hidden pointerEvents="none" style={styles.page} testID="confetti">
      {pieces.map((piece, index) => (
        <Animated.View key={index} style={[styles.piece, piece]} />
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  page: { ...StyleSheet.absoluteFill, zIndex: 100, overflow: 'hidden' },
  piece: { position: 'absolute', left: '50%', bottom: calcDesignSize(-16) },
})
