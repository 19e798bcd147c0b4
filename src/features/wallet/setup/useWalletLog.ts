import { useState } from 'react'
import { logger } from '@/services/log/logger'
import { toLogText } from '@/services/log/mask'

const TAG = 'MAGIC-WALLET-CREATION'

/** Logs the wallet's operations in the app's log, and in memory for the developer menu. */
export function useWalletLog() {
  const [logs, setLogs] = useState<string[]>([])

  const handleAddLogs = (text: string) => setLogs(lines => [...lines, text])

  /** Adds a line for the developer menu only. */
  function show(text: string, value?: unknown) {
    const shown = value === undefined ? text : `${text} ${toLogText(value)}`
    handleAddLogs(`[MAGIC-WALLET] ${shown} - timestamp: ${Date.now()}`)
  }

  function log(text: string, value?: unknown) {
    logger.info(`[MAGIC-WALLET] ${text}`, value)
    show(text, value)
  }

  function logError(text: string, error: unknown) {
    logger.error(`[MAGIC-WALLET] ${text}`, { error })
    // `JSON.stringify` turns an error into "{}", so take its message.
    show(text, error instanceof Error ? error.message : error)
  }

  function recordFailure(name: string, error: unknown, text?: string) {
    logError(text ?? `❌ ${name}:`, error)
    void logger.recordError({ error: new Error(name), extras: { error }, tag: TAG })
  }

  return { logs, log, logError, show, recordFailure, handleAddLogs, handleClearLogs: () => setLogs([]) }
}

export type WalletLog = ReturnType<typeof useWalletLog>
