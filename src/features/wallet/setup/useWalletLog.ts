import { useState } from 'react'
import { logger } from '@/services/log/logger'

const TAG = 'MAGIC-WALLET-CREATION'

/** The wallet's own log: in the app's log, and in memory for the developer menu. */
export function useWalletLog() {
  const [logs, setLogs] = useState<string[]>([])

  const handleAddLogs = (text: string) => setLogs(lines => [...lines, `${text} - timestamp: ${Date.now()}`])

  function log(text: string, extras?: unknown) {
    logger.info(`[MAGIC-WALLET] ${text}`, extras)
    handleAddLogs(`[MAGIC-WALLET] ${text}`)
  }

  function recordFailure(name: string, error: unknown) {
    log(`❌ ${name}`)
    void logger.recordError({ error: new Error(name), extras: { error }, tag: TAG })
  }

  return { logs, log, recordFailure, handleAddLogs, handleClearLogs: () => setLogs([]) }
}

export type WalletLog = ReturnType<typeof useWalletLog>
