import { FormProvider } from 'react-hook-form'
import { StyleSheet, View } from 'react-native'
import { TextInput } from '@/ui/inputs/TextInput'
import { PageLayout } from '@/ui/layout/PageLayout'
import { getImageUrl } from '@/ui/primitives/assets'
import { Image } from '@/ui/primitives/Image'
import { Text } from '@/ui/primitives/Text'
import { Touchable } from '@/ui/primitives/Touchable'
import { ComponentContainer } from '@/ui/rows/ComponentContainer'
import { calcDesignSize, colors } from '@/ui/tokens'
import { useEeaWhiteList } from './useEeaWhiteList'

/** Asks for a friend's referral code. The customer can also go on without one. */
export function EeaWhiteList() {
  const { headerTitle, leftButtonProps, rightButtonProps, methods, handleSubmitCode, handlePaste } =
    useEeaWhiteList()
  return (
    <PageLayout
      headerTitle={headerTitle}
      leftButtonProps={leftButtonProps}
      rightButtonProps={rightButtonProps}
      scrollEnabled
      contentContainerStyle={styles.high}
    >
      <View style={styles.atFoot}>
        <ComponentContainer customStyle={styles.card}>
          <Text size={28} weight="semi-bold" textAlign="center">
            Enter your referral code
          </Text>
          <Text size={20} weight="semi-bold" color={colors['grey-80']} textAlign="center" style={styles.hint}>
            If you don’t have one, just skip
          </Text>
          <Image
            source={{ uri: getImageUrl('EeaWhiteListOnBoarding') }}
            width={214}
            height={90}
            style={styles.picture}
          />
          <FormProvider {...methods}>
            <TextInput
              name="referralCode"
              autoCapitalize="none"
              placeholder="AB12CD34"
              aria-label="Referral code"
              returnKeyType="done"
              onSubmitEditing={handleSubmitCode}
              customStyle={styles.field}
              rightChild={
                <Touchable hitSlop={12} onPress={handlePaste}>
                  <Text size={17} color={colors['blue-50']}>
                    Paste
                  </Text>
                </Touchable>
              }
            />
          </FormProvider>
        </ComponentContainer>
      </View>
    </PageLayout>
  )
}

const styles = StyleSheet.create({
  high: { flexGrow: 1 },
  atFoot: { flexGrow: 1, justifyContent: 'flex-end' },
  card: { alignItems: 'center', marginTop: calcDesignSize(8) },
  hint: { marginTop: calcDesignSize(8) },
  picture: { marginTop: calcDesignSize(24), marginBottom: calcDesignSize(48) },
  field: { alignSelf: 'stretch', marginHorizontal: calcDesignSize(34), marginBottom: calcDesignSize(40) },
})
