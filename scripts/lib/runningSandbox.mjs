import { readFileSync } from 'node:fs'

/** Holds the address and the process ID of the running sandbox. */
export const ADDRESS_FILE = '.sandbox/address'

/** The address of the sandbox that runs in this folder. It has to respond, because a crash leaves the file behind. */
export async function findSandbox(addressFile = ADDRESS_FILE) {
  try {
    const [address, pid] = readFileSync(addressFile, 'utf8').split(' ')
    // Sends no signal, but throws if the process has ended. By now another program may use its port.
    process.kill(Number(pid), 0)
    const settings = await fetch(`${address}/sandbox/settings`, { signal: AbortSignal.timeout(5000) })
    // After a reboot, other programs can have the port and the process ID. This throws if the response is not JSON.
    await settings.json()
    return address
  } catch {
    return undefined
  }
}

/** Two sandboxes in one folder would overwrite each other's accounts, so a second one doesn't start. */
export async function refuseSecondSandbox() {
  const address = await findSandbox()
  if (!address) return
  console.error(`Zorvi is already running at ${address}. Use that one, or stop it first.`)
  process.exit(1)
}
