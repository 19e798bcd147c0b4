import { StyleSheet, View } from 'react-native'
import { namedBackButton } from '@/ui/layout/backButton'
import { PageLayout } from '@/ui/layout/PageLayout'
import { ItemsList } from '@/ui/lists/ItemsList'
import { Icon, type IconName } from '@/ui/primitives/Icon'
import { calcDesignSize, colors, space } from '@/ui/tokens'
import { withCard } from '../withCard'
import { useCardSettings } from './useCardSettings'

const ICONS: Record<string, IconName> = {
  'Card activation': 'credit-card',
  'Change card PIN': 'key-round',
}

const drawn = (entry: { title: string; onPress: () => void }) => ({
  ...entry,
  icon: (
    <Icon name={ICONS[entry.title] ?? 'lock-keyhole'} size={calcDesignSize(24)} color={colors['blue-50']} />
  ),
  actionIcon: <Icon name="chevron-right" size={calcDesignSize(20)} color={colors['grey-50']} />,
})

export const CardSettings = withCard(function Settings() {
  const settings = useCardSettings()
  return (
    <PageLayout
      headerTitle={settings.headerTitle}
      scrollEnabled
      hideFooterBackground
      disableInputAccessoryView
      leftButtonProps={namedBackButton}
    >
      <View style={styles.lists}>
        {settings.showCardActivationList && <ItemsList list={settings.cardActivationList.map(drawn)} />}
        {settings.showResetPasswordList && <ItemsList list={settings.settingsList.map(drawn)} />}
      </View>
    </PageLayout>
  )
})

const styles = StyleSheet.create({ lists: { gap: space('spacing_8') } })
