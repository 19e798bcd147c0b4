import { useEffect, useState } from 'react'
import { analytics } from '@/services/analytics/analytics'
import { navigate } from '@/services/navigation/navigate'
import { ROUTES } from '@/services/navigation/routes'
import { useScreenNavigation } from '@/services/navigation/useScreenNavigation'
import { useAppRatingStore } from './appRatingStore'
import { requestReview } from './requestReview'

const captureEvent = (eventName: string) => void analytics.captureEvent({ eventName })

export function useAppRatingQuestion() {
  const setShowAppRatingModal = useAppRatingStore.use.setShowAppRatingModal()
  const { goBack } = useScreenNavigation()
  const [isRequestingReview, setIsRequestingReview] = useState(false)

  useEffect(() => {
    // The question is open now. Without this reset, the screen below would open it again.
    setShowAppRatingModal(false)
    captureEvent('user_feedback_app_rating_question_screen_appeared')
  }, [setShowAppRatingModal])

  async function onYesILoveItPress() {
    setIsRequestingReview(true)
    captureEvent('user_feedback_liked_the_app')
    await requestReview()
    goBack()
    // If the customer has opened the feedback form in the meantime, this page stays open below it and must be usable.
    setIsRequestingReview(false)
  }

  function onNotReallyPress() {
    captureEvent('user_feedback_disliked_the_app')
    navigate(ROUTES.APP_RATING_FEEDBACK)
  }

  return { isRequestingReview, onYesILoveItPress, onNotReallyPress }
}
