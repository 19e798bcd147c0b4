/** The elements of SVG images. Elements that are animated come directly from the library instead. */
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
