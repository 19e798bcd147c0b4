/** Given to a list or a page that is refreshed by pulling it down. */
export { RefreshControl } from 'react-native'
