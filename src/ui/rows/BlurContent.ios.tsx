import { BlurView } from 'expo-blur'
import { StyleSheet } from 'react-native'

/** Hides what lies under it behind a light blur. */
export function BlurContent() {
  return <BlurView tint="light" intensity={25} style={StyleSheet.absoluteFill} />
}
