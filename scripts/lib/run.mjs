import './nodeVersion.mjs'
import { spawn } from 'node:child_process'
import { existsSync } from 'node:fs'
import { constants, setPriority } from 'node:os'
import path from 'node:path'
import { createInterface } from 'node:readline'
import { fileURLToPath } from 'node:url'

export const root = fileURLToPath(new URL('../..', import.meta.url))

const settingsFile = path.join(root, '.env')
if (existsSync(settingsFile)) process.loadEnvFile(settingsFile)
// These scripts build and start the app for the sandbox. Store builds don't use them.
process.env.STAND_INS ||= 'true'

/** Builds need no network, because everything is installed. */
const OFFLINE = { EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', CI: '1' }

// Runs the exit handlers of `run`, which stop the child processes.
process.once('SIGTERM', () => process.exit(143))

/**
 * Runs a command and returns its exit code and output. `isPatient` gives it a lower priority than other processes.
 * `hide` matches the lines that are not printed; `quiet` prints none.
 */
export function run(command, args, { quiet = false, hide, isPatient = false, env = {}, cwd = root } = {}) {
  return new Promise(resolve => {
    const child = spawn(command, args, {
      cwd,
      env: { ...process.env, ...OFFLINE, ...env },
      stdio: quiet || hide ? ['ignore', 'pipe', 'pipe'] : ['ignore', 'inherit', 'inherit'],
      shell: process.platform === 'win32',
    })
    if (isPatient && child.pid) setPriority(child.pid, constants.priority.PRIORITY_BELOW_NORMAL)
    // No child process outlives its script.
    const stop = () => child.kill()
    process.once('exit', stop)
    let output = ''
    child.stdout?.on('data', data => (output += data))
    child.stderr?.on('data', data => (output += data))
    for (const stream of hide ? [child.stdout, child.stderr] : []) {
      createInterface({ input: stream }).on('line', line => hide.test(line) || console.log(line))
    }
    child.on('error', error => resolve({ code: 1, output: String(error) }))
    child.on('close', code => {
      process.off('exit', stop)
      resolve({ code: code ?? 1, output })
    })
  })
}

/** Runs an installed tool directly. With `npx` in between, stopping the process would leave the tool running. */
export const tool = ([name, ...args], options) =>
  run(path.join(root, 'node_modules', '.bin', name), args, options)
