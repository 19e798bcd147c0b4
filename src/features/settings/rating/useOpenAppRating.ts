import { useFocusEffect } from '@react-navigation/native'
import { useCallback } from 'react'
import { navigate } from '@/services/navigation/navigate'
import { ROUTES } from '@/services/navigation/routes'
import { useAppRatingStore } from './appRatingStore'

/** Opens the question about the app over this screen, once it is requested and the screen has the focus. */
export function useOpenAppRating() {
  const isRatingDue = useAppRatingStore.use.showAppRatingModal()
  useFocusEffect(
    useCallback(() => {
      if (isRatingDue) navigate(ROUTES.APP_RATING_MODAL)
    }, [isRatingDue]),
  )
}
