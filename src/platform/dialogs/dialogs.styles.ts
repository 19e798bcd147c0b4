import { Platform, StyleSheet, type TextStyle } from 'react-native'

const BLUE = '#284DFE'
const RED = '#F54C3E'
const LIGHT_RED = '#FDDBD8'
const GREY = '#6C757D'
const LIGHT_GREY = '#E9ECEF'

/** iOS uses the system font in any weight. Elsewhere each weight of Inter is a font family of its own. */
const font = (family: string, fontWeight: TextStyle['fontWeight']): TextStyle =>
  Platform.OS === 'ios' ? { fontWeight } : { fontFamily: family }
const regular = font('Inter-Regular', '400')
const semiBold = font('Inter-SemiBold', '600')

export const styles = StyleSheet.create({
  layer: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 24 },
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: '#00000066' },
  card: {
    width: '100%',
    maxWidth: 342,
    maxHeight: '100%',
    padding: 24,
    gap: 12,
    borderRadius: 32,
    backgroundColor: '#FFFFFF',
  },
  title: { ...semiBold, fontSize: 20, lineHeight: 26, color: '#000000' },
  message: { ...regular, fontSize: 15, lineHeight: 21, color: GREY },
  label: { ...regular, fontSize: 13, lineHeight: 18, marginBottom: 4, color: GREY },
  input: {
    ...regular,
    height: 48,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderColor: LIGHT_GREY,
    borderRadius: 16,
    fontSize: 17,
    color: '#000000',
  },
  buttonRow: { flexDirection: 'row', gap: 8, marginTop: 8 },
  buttonColumn: { flexDirection: 'column-reverse', gap: 8, marginTop: 8 },
  button: {
    flexGrow: 1,
    flexBasis: 0,
    minHeight: 48,
    paddingHorizontal: 16,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 24,
    backgroundColor: LIGHT_GREY,
  },
  mainButton: { backgroundColor: BLUE },
  destructiveButton: { backgroundColor: LIGHT_RED },
  pressed: { opacity: 0.7 },
  buttonText: { ...semiBold, fontSize: 16, textAlign: 'center', color: '#000000' },
  mainText: { color: '#FFFFFF' },
  destructiveText: { color: RED },
})
