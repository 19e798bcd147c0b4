import { useEffect, useEffectEvent } from 'react'
import { tellError } from '../connection/connection'
import { WcConnectionCtrl } from '../controllers/connectionCtrls'
import type { ViewProps } from './viewProps'

/** Tells the screen once of every pairing that has failed. */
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
