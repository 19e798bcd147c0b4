import { BlurView } from 'expo-blur'
import { StyleSheet } from 'react-native'

export const LightBlur = ({ amount, tint = 'light' }: { amount: number; tint?: 'light' | 'dark' }) => (
  <BlurView tint={tint} intensity={amount} style={StyleSheet.absoluteFill} />
)
