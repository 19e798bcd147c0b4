import { useState } from 'react'
import { goBack } from '@/services/navigation/navigate'
import { getImageUrl } from '@/ui/primitives/assets'
import { buttonIcon } from '@/ui/primitives/buttonIcon'
import { steps } from './guideSteps'

export function useCardOsWalletGuide() {
  const [index, setIndex] = useState(0)
  const { headline, subHeadline, imageKey, aspectRatio, ...step } = steps[index]!
  return {
    headerTitle: headline,
    subHeadline,
    backgroundImage: getImageUrl(imageKey),
    aspectRatio,
    mainButtonProps: {
      text: step.buttonText,
      rightIcon: buttonIcon(step.buttonIcon),
      type: 'primary' as const,
      onPress: () => (index === steps.length - 1 ? goBack() : setIndex(index + 1)),
    },
  }
}
