import { existsSync, mkdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs'
import path from 'node:path'
import { createState, STATE_VERSION, type State } from './state'

const SAVE_AFTER = 200

function read(file: string): State | undefined {
  if (!existsSync(file)) return undefined
  try {
    const state = JSON.parse(readFileSync(file, 'utf8')) as State
    return state.version === STATE_VERSION ? state : undefined
  } catch {
    return undefined
  }
}

/** The state and the file that outlives a restart. Without a file it lives as long as the process. */
export function openState(file?: string) {
  const state = (file && read(file)) || createState()
  let timer: NodeJS.Timeout | undefined

  /** A reader finds the old text or the new one, never half of it. */
  function saveNow() {
    clearTimeout(timer)
    timer = undefined
    if (!file) return
    mkdirSync(path.dirname(file), { recursive: true })
    writeFileSync(`${file}.new`, JSON.stringify(state, null, 2))
    renameSync(`${file}.new`, file)
  }

  return {
    state,
    saveNow,
    /** Saves soon; many changes in a row are written once. */
    save() {
      if (file) timer ??= setTimeout(saveNow, SAVE_AFTER)
    },
  }
}
