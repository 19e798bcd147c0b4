import { Image as CachedImage } from 'expo-image'
import { Platform, ScrollView, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { ItemsList } from '@/ui/lists/ItemsList'
import { getImageUrl } from '@/ui/primitives/assets'
import { Icon } from '@/ui/primitives/Icon'
import { Image } from '@/ui/primitives/Image'
import { ProfileSphere } from '@/ui/primitives/ProfileSphere'
import { Text } from '@/ui/primitives/Text'
import { Touchable } from '@/ui/primitives/Touchable'
import { ComponentContainer } from '@/ui/rows/ComponentContainer'
import { calcDesignSize, colors } from '@/ui/tokens'
import { GetHelp } from '../GetHelp'
import { AVATAR_SIZE, styles } from './BasicSettings.styles'
import { useBasicSettings } from './useBasicSettings'

/** The first page of the settings: the customer's name and email, and the lists that lead to all other pages. */
export function BasicSettings() {
  const page = useBasicSettings()
  const { top } = useSafeAreaInsets()
  const paddingTop = Platform.OS === 'ios' ? 0 : Math.max(top + calcDesignSize(6), calcDesignSize(16))
  return (
    <ScrollView
      showsVerticalScrollIndicator={false}
      style={styles.page}
      contentContainerStyle={[styles.content, { paddingTop }]}
    >
      <View style={styles.profile}>
        <View>
          <Image
            source={{ uri: getImageUrl('profile-picture-side-image') }}
            width={112}
            height={112}
            style={styles.sideImage}
          />
          <View style={[styles.avatar, { backgroundColor: page.userColor }]}>
            {page.avatarUrl ? (
              <CachedImage source={page.avatarUrl} contentFit="cover" style={styles.picture} />
            ) : (
              <ProfileSphere size={AVATAR_SIZE} />
            )}
          </View>
        </View>
        <Touchable onPress={page.onFullNamePressHandler} style={styles.name}>
          <Text size={34} weight="semi-bold" textAlign="center" style={styles.shrinking}>
            {page.fullName}
          </Text>
          <Icon name="chevron-right" size={calcDesignSize(24)} />
        </Touchable>
        <Text size={17} color={colors['grey-80']} textAlign="center">
          {page.email}
        </Text>
      </View>

      <Touchable onPress={page.onInviteFriendsPressHandler} style={styles.fullWidth}>
        <ComponentContainer customStyle={styles.invitation}>
          <Icon name="gift" size={calcDesignSize(24)} color={colors['blue-50']} />
          <View style={styles.invitationTexts}>
            <Text size={17} weight="semi-bold">
              Invite Friends, Get Rewards
            </Text>
            <Text size={13} color={colors['grey-60']}>
              Your Zorvi Pass is your gateway to early access and free airdrops
            </Text>
          </View>
          <Icon name="chevron-right" size={calcDesignSize(24)} color={colors['grey-50']} />
        </ComponentContainer>
      </Touchable>

      {[page.settingsList, page.socialMediaList, page.accountList].map((list, index) => (
        <View key={index} style={styles.fullWidth}>
          <ItemsList list={list} />
        </View>
      ))}
      <View style={styles.help}>
        <GetHelp />
      </View>
      <Text size={13} color={colors['grey-60']} textAlign="center">
        {`Version ${page.appVersion}`}
      </Text>
    </ScrollView>
  )
}
