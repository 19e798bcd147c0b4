/** Adds secure random values and a complete URL parser to the JavaScript engine of phones. */
import 'react-native-get-random-values'
import 'react-native-url-polyfill/auto'
