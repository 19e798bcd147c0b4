import { View } from 'react-native'
import { Button } from '../primitives/Button'
import { styles } from './PageFooter.styles'
import type { PageLayoutButtonProps, PageLayoutFooterProps } from './pageLayoutProps'
import { pressAction } from './pressAction'

interface PageMainButtonProps extends Pick<PageLayoutFooterProps, 'hideFooterBackground'> {
  button: PageLayoutButtonProps
}

/** The one large button at the bottom edge of a page. */
export function PageMainButton({ button, hideFooterBackground }: PageMainButtonProps) {
  return (
    <View style={[styles.panel, hideFooterBackground && styles.hiddenPanel]}>
      <Button
        type={button.type ?? 'secondary'}
        size="large"
        buttonText={button.text}
        buttonTextSize={17}
        leftIcon={button.leftIcon}
        rightIcon={button.rightIcon}
        loading={button.isLoading}
        disabled={button.disabled}
        onPress={pressAction(button)}
      />
    </View>
  )
}
