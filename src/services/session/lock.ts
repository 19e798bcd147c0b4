/**
 * The lock of the signed-in app: it knows whether the PIN is due, and everything that navigates asks it.
 */
let pinDue = false
let waiting: (() => void)[] = []

export const lock = {
  isPinDue: () => pinDue,

  /** The PIN must be entered before anything else opens. */
  require() {
    pinDue = true
  },

  /** A login succeeded: what waited runs, whole and in order. */
  release() {
    pinDue = false
    const due = waiting
    waiting = []
    for (const action of due) action()
  },

  run(action: () => void) {
    if (pinDue) waiting.push(action)
    else action()
  },
}
