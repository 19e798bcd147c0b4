const FOLDER = '.sandbox'

export const STATE_FILE = `${FOLDER}/state.json`
/** Holds the address of the running sandbox. */
export const ADDRESS_FILE = `${FOLDER}/address`
