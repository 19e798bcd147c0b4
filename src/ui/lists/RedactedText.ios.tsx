import { BlurView } from 'expo-blur'
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'

/** A light blur over a title and its subtitle. It is weaker at the upper and the lower edge. */
export function RedactedText({ children }: { children: ReactNode }) {
  return (
    <View>
      {children}
      <BlurView tint="light" intensity={12} style={styles.upperEdge} />
      <BlurView tint="light" intensity={25} style={styles.middle} />
      <BlurView tint="light" intensity={12} style={styles.lowerEdge} />
    </View>
  )
}

const across = { position: 'absolute', left: 0, right: 0 } as const

const styles = StyleSheet.create({
  upperEdge: { ...across, top: 0, height: '10%' },
  middle: { ...across, top: '10%', bottom: '10%' },
  lowerEdge: { ...across, bottom: 0, height: '10%' },
})
