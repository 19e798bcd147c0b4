import { useEffect, useEffectEvent } from 'react'
import { tellError } from '../connection/connection'
import { WcConnectionCtrl } from '../controllers/connectionCtrls'
import type { ViewProps } from './viewProps'

/** Reports each failed pairing to the screen once. */
export function useFailures({ handleErrors }: Pick<ViewProps, 'handleErrors'>) {
  const { pairingError } = WcConnectionCtrl.useSnapshot()
  const report = useEffectEvent(() => {
    tellError()
    handleErrors?.('There was a problem connecting your wallet')
  })
  useEffect(() => {
    if (pairingError) report()
  }, [pairingError])
}
