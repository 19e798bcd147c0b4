import { useIsFocused } from '@react-navigation/native'

const POLL_INTERVAL = 5000

const intervalUntilLoaded = (data: unknown) => !data && POLL_INTERVAL

/**
 * The `refetchInterval` for data without which a page is useless. It polls until the data has loaded, while the page is
 * in front. Otherwise the user would have to guess that it helps to leave the page and open it again. Show the errors
 * with `useThrottledError`, because they can repeat.
 */
export const usePollUntilLoaded = () => useIsFocused() && intervalUntilLoaded
