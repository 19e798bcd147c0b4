import { Platform } from 'react-native'

interface StoryPage {
  title: string
  subtitle1: string
  subtitle2: string
  subtitle3: string
  image: number
}

const phonePay = Platform.OS === 'ios' ? 'Apple Pay' : 'Google Pay'

export const contentMap: StoryPage[] = [
  {
    title: '2% Cashback',
    subtitle1: `Works in-store +  ${phonePay}`,
    subtitle2: 'Spend abroad with no fees',
    subtitle3: 'Virtual and  Physical cards ',
    image: require('@/assets/stories/cashback-story-black-bg.jpg'),
  },
  {
    title: 'More Savings',
    subtitle1: 'Up to 15% per year',
    subtitle2: 'No lockups',
    subtitle3: 'Always in your control',
    image: require('@/assets/stories/savings-story.jpg'),
  },
  {
    title: 'Invest and Trade',
    subtitle1: 'No fees',
    subtitle2: 'Top coins and new picks',
    subtitle3: 'You hold your crypto',
    image: require('@/assets/stories/trading-story.jpg'),
  },
]

const last = contentMap.length - 1

/** A page that has run its time leads round to the first one; a tap stops at either end. */
export const pageAfter = {
  time: (page: number) => (page === last ? 0 : page + 1),
  tapForward: (page: number) => Math.min(page + 1, last),
  tapBack: (page: number) => Math.max(page - 1, 0),
}
