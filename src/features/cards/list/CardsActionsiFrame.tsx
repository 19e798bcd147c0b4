import { useEffect, useEffectEvent, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useIsAppInactive } from '@/platform/appState/useIsAppInactive'
import { HostedPage } from '@/platform/hostedPage/HostedPage'
import type { PageFailure } from '@/platform/hostedPage/contract'
import { logger } from '@/services/log/logger'
import { showError } from '@/services/messageSheet/showError'
import { LoadingSpinner } from '@/ui/animated/LoadingSpinner'
import { Text } from '@/ui/primitives/Text'
import { TitledSheet, type SheetRef } from '@/ui/sheets/TitledSheet'
import { calcDesignSize } from '@/ui/tokens'
import { useWindowSize } from '@/ui/useWindowSize'
import { PAGE_MESSAGES, watchScript } from '../hosted-pages/pageScripts'

interface CardsActionsiFrameProps {
  bottomSheetModalRef: SheetRef
  /** Address of the card provider's page. It is a secret: never log it. */
  iframeUrl: string
}

const log = (event: string, details?: Record<string, unknown>) =>
  logger.info(`[CardsActionsiFrame] ${event}`, details)

/** A sheet with the card's details on a page of the card provider. */
export function CardsActionsiFrame({ bottomSheetModalRef, iframeUrl }: CardsActionsiFrameProps) {
  const { height } = useWindowSize()
  return (
    <TitledSheet
      bottomSheetModalRef={bottomSheetModalRef}
      title="Card details"
      enableContentPanningGesture={false}
    >
      <View style={{ height: height * 0.65 - calcDesignSize(80) }}>
        {!!iframeUrl && <DetailsPage uri={iframeUrl} />}
      </View>
    </TitledSheet>
  )
}

/** In milliseconds. If the page does not show its code field by then, it is shown as it is. */
const LOAD_TIMEOUT = 30_000

/** Hides the provider's page until it shows its code field. The pages after that are visible while they load. */
function DetailsPage({ uri }: { uri: string }) {
  const [isLoading, setLoading] = useState(true)
  const isAppInactive = useIsAppInactive()
  useEffect(() => log('iframeUrl'), [uri])

  const fail = (event: 'onHttpError' | 'onError', tag: string) => (failure: PageFailure) => {
    log(event)
    setLoading(false)
    void logger.recordError({
      error: new Error(`Error loading card details /${event}/`),
      tag,
      extras: { errorMessage: failure.description, errorCode: failure.code },
    })
    showError(undefined)
  }

  const onTimeout = useEffectEvent(() => {
    setLoading(false)
    showError(undefined)
  })
  useEffect(() => {
    if (!isLoading) return
    const limit = setTimeout(() => onTimeout(), LOAD_TIMEOUT)
    return () => clearTimeout(limit)
  }, [isLoading])

  return (
    <>
      {isLoading && (
        <View style={styles.spinner}>
          <LoadingSpinner />
        </View>
      )}
      <View style={[styles.page, (isLoading || isAppInactive) && styles.hidden]}>
        <HostedPage
          title="Card details"
          uri={uri}
          scriptAfterLoad={watchScript(PAGE_MESSAGES.passwordSet)}
          onMessage={message => {
            log('onMessage', { message })
            if (message === PAGE_MESSAGES.codeFieldShown) setLoading(false)
          }}
          onLoadStart={() => log('onLoadStart')}
          onLoadProgress={progress => log('onLoadProgress', { progress })}
          onLoadEnd={() => log('onLoadEnd')}
          onHttpError={fail('onHttpError', 'CARD_DETAILS_LOAD_ERROR_ON_HTTP_ERROR')}
          onError={fail('onError', 'CARD_DETAILS_LOAD_ERROR_ON_ERROR')}
          errorChild={
            <Text size={17} textAlign="center">
              Error loading card details
            </Text>
          }
        />
      </View>
    </>
  )
}

const styles = StyleSheet.create({
  spinner: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  page: { flex: 1 },
  hidden: { opacity: 0 },
})
