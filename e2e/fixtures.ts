import { spawn } from 'node:child_process'
import { once } from 'node:events'
import path from 'node:path'
import { test as base } from '@playwright/test'
import type { Fault } from '../sandbox/control/faults'
import type { Preset, PresetOptions } from '../sandbox/control/presets'
import type { EmptyValues } from '../sandbox/core/emptyValues'

export { expect } from '@playwright/test'

export interface TestAccount {
  email: string
  pin: string
  phoneNumber?: string
  /** Signs requests to the backend. */
  token?: string
  /** Under which its wallet is backed up, when it has one. */
  backupPassword?: string
}

interface Message {
  /** `/mail/<id>` opens a mail with its button. */
  id: string
  to: string
  text: string
}

/** When it begins, `null` for never, and how long it takes from then, in milliseconds. */
interface TransactionCourse {
  startsIn?: number | null
  takes?: number
  /** In place of what the sandbox's example holds. */
  details?: object
}

interface CardChanges {
  status?: string
  shipping?: string
  isChipActivated?: boolean
  isGone?: boolean
}

/** The worker's own sandbox, steered as a test needs it. */
export interface SandboxControl {
  address: string
  /** The e-mail address decides how an identity check ends. */
  createAccount(preset: Preset, email?: string, options?: PresetOptions): Promise<TestAccount>
  changeAccount(email: string, changes: { flags?: string[]; status?: string }): Promise<void>
  /** What the bank, the post or a cash machine does with the newest card of a type. */
  changeCard(email: string, type: string, changes: CardChanges): Promise<void>
  /** Gives its id. */
  addTransaction(email: string, type: string, course?: TransactionCourse): Promise<string>
  addFault(fault: Omit<Fault, 'times'> & { times?: number }): Promise<void>
  /** What takes its time outside the app is over at once, such as a bank's transfer. */
  passTime(milliseconds: number): Promise<void>
  messages(to: string): Promise<Message[]>
  /** How responses hold what is false, 0 or empty, from now on. */
  setEmptyValues(emptyValues: EmptyValues): Promise<void>
}

async function startSandbox() {
  const script = path.join(__dirname, 'sandboxProcess.ts')
  const server = spawn(process.execPath, ['--import', 'tsx', script], {
    stdio: ['ignore', 'pipe', 'inherit'],
  })
  const [line] = (await once(server.stdout, 'data')) as [Buffer]
  const address = line.toString().trim()

  async function call<Answer>(path: string, body?: unknown): Promise<Answer> {
    const answer = await fetch(`${address}/sandbox/${path}`, {
      method: body === undefined ? 'GET' : 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify(body),
    })
    if (!answer.ok) throw new Error(`${path}: ${await answer.text()}`)
    return (await answer.json()) as Answer
  }

  const control: SandboxControl = {
    address,
    createAccount: (preset, email, options) => call('accounts', { preset, email, ...options }),
    changeAccount: async (email, changes) => void (await call('accounts/change', { email, ...changes })),
    changeCard: async (email, type, changes) => void (await call('cards', { email, type, ...changes })),
    addTransaction: async (email, type, course) =>
      (await call<{ id: string }>('transactions', { email, type, ...course })).id,
    addFault: async fault => void (await call('faults', fault)),
    passTime: async forward => void (await call('clock', { forward })),
    messages: to => call(`messages?to=${encodeURIComponent(to)}`),
    setEmptyValues: async emptyValues => void (await call('settings', { emptyValues })),
  }
  return { control, close: () => server.kill() }
}

/** For `test.use`, or for every journey of a run: `EMPTY_VALUES=null npx playwright test e2e/send.spec.ts`. */
interface JourneyOptions {
  emptyValues: EmptyValues
}

export const test = base.extend<JourneyOptions, { sandbox: SandboxControl }>({
  emptyValues: [(process.env.EMPTY_VALUES as EmptyValues | undefined) ?? 'sent', { option: true }],
  sandbox: [
    // oxlint-disable-next-line no-empty-pattern -- the runner reads from the pattern what a fixture needs
    async ({}, provide) => {
      const { control, close } = await startSandbox()
      await provide(control)
      close()
    },
    { scope: 'worker' },
  ],
  async baseURL({ sandbox, emptyValues }, provide) {
    await provide(sandbox.address)
    // What a journey lets go wrong must not go wrong in the next one.
    await fetch(`${sandbox.address}/sandbox/faults`, { method: 'DELETE' })
    await sandbox.setEmptyValues(emptyValues)
  },
})
