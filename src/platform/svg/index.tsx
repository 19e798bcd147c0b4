/** Drawings of lines and surfaces. What moves by itself inside of one comes from the library itself. */
export {
  Svg,
  Circle,
  Defs,
  G,
  Line,
  LinearGradient,
  Path,
  RadialGradient,
  Rect,
  Stop,
  Text,
} from 'react-native-svg'
