/** Gives the phone's script engine secure random values and a complete URL parser. */
import 'react-native-get-random-values'
import 'react-native-url-polyfill/auto'
