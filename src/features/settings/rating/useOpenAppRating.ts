import { useFocusEffect } from '@react-navigation/native'
import { useCallback } from 'react'
import { navigate } from '@/services/navigation/navigate'
import { ROUTES } from '@/services/navigation/routes'
import { useAppRatingStore } from './appRatingStore'

/** Asks for a rating on this screen, once it is due and the screen is in front. */
export function useOpenAppRating() {
  const isRatingDue = useAppRatingStore.use.showAppRatingModal()
  useFocusEffect(
    useCallback(() => {
      if (isRatingDue) navigate(ROUTES.APP_RATING_MODAL)
    }, [isRatingDue]),
  )
}
