import { useIsFocused } from '@react-navigation/native'
import { useEffect } from 'react'
import { navigate } from '@/services/navigation/navigate'
import { ROUTES } from '@/services/navigation/routes'
import { useAppRatingStore } from './appRatingStore'

/** Asks for a rating on this screen, once it is due and the screen is in front. */
export function useOpenAppRating() {
  const isFocused = useIsFocused()
  const isRatingDue = useAppRatingStore.use.showAppRatingModal()
  useEffect(() => {
    if (isFocused && isRatingDue) navigate(ROUTES.APP_RATING_MODAL)
  }, [isFocused, isRatingDue])
}
