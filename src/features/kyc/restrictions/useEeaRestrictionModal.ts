import { exploreButton } from './footerButtons'

export const useEeaRestrictionModal = () => ({
  headerTitle: 'Some features are not yet\nfully launched',
  mainButtonProps: exploreButton,
})
