import { Platform } from 'react-native'
import type { StoryPage } from '@/ui/stories/StoryBook'

const phonePay = Platform.OS === 'ios' ? 'Apple Pay' : 'Google Pay'

export const contentMap: StoryPage[] = [
  {
    title: '2% Cashback',
    lines: [`Works in-store +  ${phonePay}`, 'Spend abroad with no fees', 'Virtual and  Physical cards '],
    image: require('@/assets/stories/cashback-story-black-bg.jpg'),
  },
  {
    title: 'More Savings',
    lines: ['Up to 15% per year', 'No lockups', 'Always in your control'],
    image: require('@/assets/stories/savings-story.jpg'),
  },
  {
    title: 'Invest and Trade',
    lines: ['No fees', 'Top coins and new picks', 'You hold your crypto'],
    image: require('@/assets/stories/trading-story.jpg'),
  },
]
