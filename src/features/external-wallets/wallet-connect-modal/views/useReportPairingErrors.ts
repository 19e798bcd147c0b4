import { useEffect, useEffectEvent } from 'react'
import { acknowledgeError } from '../connection/connection'
import { WcConnectionCtrl } from '../controllers/connectionCtrls'
import type { ViewProps } from './viewProps'

/** Reports each failed pairing to the screen once. */
export function useReportPairingErrors({ handleErrors }: Pick<ViewProps, 'handleErrors'>) {
  const { pairingError } = WcConnectionCtrl.useSnapshot()
  const report = useEffectEvent(() => {
    acknowledgeError()
    handleErrors?.('There was a problem connecting your wallet')
  })
  useEffect(() => {
    if (pairingError) report()
  }, [pairingError])
}
