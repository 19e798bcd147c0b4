import { View } from 'react-native'
import { Button } from '../primitives/Button'
import { pageButton } from './pageButton'
import { styles } from './PageFooter.styles'
import type { PageLayoutButtonProps, PageLayoutFooterProps } from './pageLayoutProps'

interface PageMainButtonProps extends Pick<PageLayoutFooterProps, 'hideFooterBackground'> {
  button: PageLayoutButtonProps
}

/** The one large button at the bottom of a page. */
export const PageMainButton = ({ button, hideFooterBackground }: PageMainButtonProps) => (
  <View style={[styles.panel, hideFooterBackground && styles.hiddenPanel]}>
    <Button {...pageButton(button, button.type ?? 'secondary')} size="large" leftIcon={button.leftIcon} />
  </View>
)
