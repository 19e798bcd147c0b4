import { BlurView } from 'expo-blur'
import { StyleSheet } from 'react-native'

export const LightBlur = ({ amount }: { amount: number }) => (
  <BlurView tint="light" intensity={amount} style={StyleSheet.absoluteFill} />
)
