import { existsSync, mkdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs'
import path from 'node:path'
import { createState, STATE_VERSION, type State } from './state'

/** Where `npm start` and `npm run dev` keep the accounts. */
export const STATE_FILE = '.sandbox/state.json'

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

/**
 * Loads the state from the file and saves it there, so that it survives a restart. Without a file the state is lost
 * when the process ends.
 */
export function openState(file?: string) {
  const state = (file && read(file)) || createState()
  let timer: NodeJS.Timeout | undefined

  /** Writes a new file and renames it, so that a crash never leaves half a file. */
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
    /** Saves after a short delay, so that many changes in a row are written once. */
    save() {
      if (file) timer ??= setTimeout(saveNow, SAVE_AFTER)
    },
  }
}
