import { createEmitter } from '@/platform/createEmitter'
import type { DialogAnswer, DialogRequest } from './contract'

export interface OpenDialog {
  id: number
  request: DialogRequest
  /** Call it without an answer when the user cancels the dialog. */
  close(answer?: DialogAnswer): void
}

let lastId = 0
let queue: readonly OpenDialog[] = []
const changes = createEmitter()

function setQueue(next: readonly OpenDialog[]) {
  queue = next
  changes.emit()
}

/**
 * Shows a dialog and resolves to the user's answer, or to undefined when the user cancels. Only one dialog is shown at
 * a time.
 */
export function askDialog(request: DialogRequest): Promise<DialogAnswer | undefined> {
  return new Promise(resolve => {
    const id = ++lastId
    const close = (answer?: DialogAnswer) => {
      setQueue(queue.filter(dialog => dialog.id !== id))
      resolve(answer)
    }
    setQueue([...queue, { id, request, close }])
  })
}

export const currentDialog = (): OpenDialog | undefined => queue[0]

export const subscribeToDialogs = changes.subscribe
