import { StyleSheet, View } from 'react-native'
import { HostedPage } from '@/platform/hostedPage/HostedPage'
import { LoadingSpinner } from '@/ui/animated/LoadingSpinner'
import { calcDesignSize } from '@/ui/tokens'
import type { HostedPageLogic } from './createHostedPage'
import { watchScript } from './pageScripts'

type HostedPageBodyProps = HostedPageLogic['hostedPage'] & { title: string }

/** The card provider's page. It loads out of sight, until it shows the field for its one-time code. */
export const HostedPageBody = ({ iFrameLink, isHidden, isLoading, ...page }: HostedPageBodyProps) => (
  <View style={styles.body}>
    {isLoading && (
      <View style={styles.spinner}>
        <LoadingSpinner />
      </View>
    )}
    {!!iFrameLink && (
      <View style={[styles.page, isHidden && styles.hidden]} aria-hidden={isHidden}>
        <HostedPage
          ref={page.webViewRef}
          title={page.title}
          uri={iFrameLink}
          scriptAfterLoad={watchScript(page.successMessage)}
          onMessage={page.onMessage}
          onHttpError={() => isHidden && page.onFailure()}
          onError={page.onFailure}
        />
      </View>
    )}
  </View>
)

const styles = StyleSheet.create({
  body: { flex: 1, marginTop: calcDesignSize(16), overflow: 'hidden' },
  spinner: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  page: { flex: 1 },
  hidden: { position: 'absolute', left: '200%', width: '100%', height: '100%', opacity: 0 },
})
