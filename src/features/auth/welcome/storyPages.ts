import { Platform } from 'react-native'
import cashbackPicture from '@/assets/stories/cashback-story-black-bg.jpg'
import savingsPicture from '@/assets/stories/savings-story.jpg'
import tradingPicture from '@/assets/stories/trading-story.jpg'
import type { StoryPage } from '@/ui/stories/StoryBook'

const phonePay = Platform.OS === 'ios' ? 'Apple Pay' : 'Google Pay'

export const contentMap: StoryPage[] = [
  {
    title: '2% Cashback',
    lines: [`Works in-store +  ${phonePay}`, 'Spend abroad with no fees', 'Virtual and  Physical cards '],
    image: cashbackPicture,
  },
  {
    title: 'More Savings',
    lines: ['Up to 15% per year', 'No lockups', 'Always in your control'],
    image: savingsPicture,
  },
  {
    title: 'Invest and Trade',
    lines: ['No fees', 'Top coins and new picks', 'You hold your crypto'],
    image: tradingPicture,
  },
]
