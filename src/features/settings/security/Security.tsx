import { StyleSheet, Switch, View } from 'react-native'
import { device } from '@/platform/device'
import { namedBackButton } from '@/ui/layout/backButton'
import { PageLayout } from '@/ui/layout/PageLayout'
import { ItemsList } from '@/ui/lists/ItemsList'
import { Icon } from '@/ui/primitives/Icon'
import { Text } from '@/ui/primitives/Text'
import { Touchable } from '@/ui/primitives/Touchable'
import { calcDesignSize, colors } from '@/ui/tokens'
import { leadsOn, menuIcon } from '../menuIcon'
import { openSettings, useBiometricsSwitch } from './useBiometricsSwitch'
import { usePinChange } from './usePinChange'

/** In a browser the thumb has a colour of its own while it is on. */
const whiteThumb = { thumbColor: colors['primary-white'], activeThumbColor: colors['primary-white'] }

const isAndroid = device.os === 'android'
const BIOMETRICS = isAndroid ? 'Biometrics' : 'Face ID or Touch ID'

/** What protects the app on this device. */
export function Security() {
  const startPinChange = usePinChange()
  const { sensorAvailable, isOn, change } = useBiometricsSwitch()
  return (
    <PageLayout headerTitle="Security" leftButtonProps={namedBackButton}>
      <ItemsList
        list={[
          { title: 'Change PIN', icon: menuIcon('key-round'), actionIcon: leadsOn, onPress: startPinChange },
        ]}
      />
      <ItemsList
        list={[
          {
            title: BIOMETRICS,
            icon: menuIcon('fingerprint'),
            rightChild: (
              <Switch
                aria-label={BIOMETRICS}
                value={isOn}
                onValueChange={change}
                trackColor={{ true: colors['blue-50'], false: colors['grey-40'] }}
                {...whiteThumb}
              />
            ),
          },
        ]}
      />
      {!isAndroid && !sensorAvailable && (
        <View style={styles.hint}>
          <Text size={17} color={colors['grey-60']} style={styles.hintText}>
            Enable Face/Touch ID in your phone Settings
          </Text>
          <Touchable onPress={openSettings} style={styles.link}>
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
