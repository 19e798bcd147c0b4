import { Image } from 'expo-image'
import { LinearGradient } from 'expo-linear-gradient'
import { useState } from 'react'
import { Pressable, View } from 'react-native'
import { navigate } from '@/services/navigation/navigate'
import { ROUTES } from '@/services/navigation/routes'
import { secureStorage } from '@/services/storage/secureStorage'
import { Button } from '@/ui/primitives/Button'
import { buttonIcon } from '@/ui/primitives/buttonIcon'
import { Icon } from '@/ui/primitives/Icon'
import { Text } from '@/ui/primitives/Text'
import { calcDesignSize, colors } from '@/ui/tokens'
import { StoriesProgressBar } from '../stories/StoriesProgressBar'
import { contentMap, pageAfter } from '../stories/storyPages'
import { styles } from './Stories.styles'

function createAccount() {
  // What an earlier account has left on the device must not mix with the new one.
  secureStorage.clear()
  navigate(ROUTES.Account_Authenticator, { isLoginFlow: false })
}

export function Stories() {
  const [currentIndex, setCurrentIndex] = useState(0)
  const { title, subtitle1, subtitle2, subtitle3 } = contentMap[currentIndex]!

  return (
    <View style={styles.screen}>
      {contentMap.map(({ image }, page) => (
        // All are there from the start, so that the next one shows without a pause.
        <Image
          key={image}
          source={image}
          contentFit="cover"
          style={[styles.picture, page !== currentIndex && styles.hidden]}
        />
      ))}
      <BottomGradientBlur />
      <View style={styles.halves}>
        <Pressable
          role="button"
          aria-label="Previous story"
          style={styles.half}
          onPress={() => setCurrentIndex(pageAfter.tapBack)}
        />
        <Pressable
          role="button"
          aria-label="Next story"
          style={styles.half}
          onPress={() => setCurrentIndex(pageAfter.tapForward)}
        />
      </View>

      <View style={styles.content}>
        <View style={styles.texts}>
          <StoriesProgressBar
            pageCount={contentMap.length}
            currentIndex={currentIndex}
            onPageEnd={() => setCurrentIndex(pageAfter.time)}
          />
          <Text
            size={38}
            weight="semi-bold"
            color={colors['primary-white']}
            textAlign="center"
            style={styles.title}
          >
            {title}
          </Text>
          <View style={styles.messages}>
            {[subtitle1, subtitle2, subtitle3].map(message => (
              <Message key={message} message={message} />
            ))}
          </View>
        </View>
        <View style={styles.buttons}>
          <Button
            type="primary-grey"
            size="small"
            buttonText="Login"
            buttonTextSize={17}
            buttonCustomStyle={styles.button}
            onPress={() => navigate(ROUTES.Account_Authenticator, { isLoginFlow: true })}
          />
          <Button
            type="back"
            size="medium"
            buttonText="Create account"
            buttonTextSize={17}
            buttonCustomStyle={styles.button}
            rightIcon={buttonIcon('arrow-right', 'primary-black')}
            onPress={createAccount}
          />
        </View>
      </View>
    </View>
  )
}

const Message = ({ message }: { message: string }) => (
  <View style={styles.message}>
    {!!message && <Icon name="check" size={calcDesignSize(18)} color={colors['primary-white']} />}
    <Text size={17} weight="semi-bold" color={colors['primary-white']}>
      {message}
    </Text>
  </View>
)

/** Steps that ease in, as a blurred edge would: no line shows where the shade begins. */
const BottomGradientBlur = () => (
  <LinearGradient
    colors={['rgba(0, 0, 0, 0)', 'rgba(0, 0, 0, 0.12)', 'rgba(0, 0, 0, 0.7)', 'rgba(0, 0, 0, 1)']}
    locations={[0, 0.15, 0.5, 1]}
    style={styles.shade}
  />
)
