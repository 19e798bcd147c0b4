import { StyleSheet, View } from 'react-native'
import { PageLayout } from '@/ui/layout/PageLayout'
import { ItemsList } from '@/ui/lists/ItemsList'
import { Icon } from '@/ui/primitives/Icon'
import { Text } from '@/ui/primitives/Text'
import { Touchable } from '@/ui/primitives/Touchable'
import { calcDesignSize, colors } from '@/ui/tokens'
import { useSecurity } from './useSecurity'

/** The settings for the PIN and for biometrics. */
export function Security() {
  const { headerTitle, leftButtonProps, firstList, secoundList, ...page } = useSecurity()
  return (
    <PageLayout headerTitle={headerTitle} leftButtonProps={leftButtonProps}>
      <ItemsList list={firstList} />
      <ItemsList list={secoundList} />
      {!page.isAndroid && page.sensorAvailable === false && (
        <View style={styles.hint}>
          <Text size={17} color={colors['grey-60']} style={styles.hintText}>
            Enable Face/Touch ID in your phone Settings
          </Text>
          <Touchable onPress={page.openSettings} style={styles.link}>
            <Text size={17} weight="semi-bold" color={colors['blue-50']}>
              Settings
            </Text>
            <Icon name="arrow-up-right" size={calcDesignSize(20)} color={colors['blue-50']} />
          </Touchable>
        </View>
      )}
    </PageLayout>
  )
}

const styles = StyleSheet.create({
  hint: { flexDirection: 'row', justifyContent: 'space-between', marginTop: calcDesignSize(16) },
  hintText: { width: '70%' },
  link: { flexDirection: 'row', alignItems: 'center' },
})
