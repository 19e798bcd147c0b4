import { createEmitter } from '@/platform/createEmitter'
import type { DialogAnswer, DialogRequest } from './contract'

export interface OpenDialog {
  id: number
  request: DialogRequest
  /** Without an answer the dialog was cancelled. */
  close(answer?: DialogAnswer): void
}

let asked = 0
let queue: readonly OpenDialog[] = []
const changes = createEmitter()

function setQueue(next: readonly OpenDialog[]) {
  queue = next
  changes.emit()
}

/** Asks the user and gives the answer, or nothing when the dialog was cancelled. One dialog shows at a time. */
export function askDialog(request: DialogRequest): Promise<DialogAnswer | undefined> {
  return new Promise(resolve => {
    const id = ++asked
    const close = (answer?: DialogAnswer) => {
      setQueue(queue.filter(dialog => dialog.id !== id))
      resolve(answer)
    }
    setQueue([...queue, { id, request, close }])
  })
}

export const currentDialog = (): OpenDialog | undefined => queue[0]

export const subscribeToDialogs = changes.subscribe
