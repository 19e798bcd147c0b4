import { useIsFocused } from '@react-navigation/native'

const EVERY = 5000

const untilTold = (data: unknown) => !data && EVERY

/**
 * The `refetchInterval` of what a page cannot do without: it is asked for until there is an answer, as long as the page
 * is in front. Nobody would know that they have to open it anew. Its failures go by `useThrottledError`.
 */
export const usePollUntilLoaded = () => useIsFocused() && untilTold
