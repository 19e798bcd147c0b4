import { callSandbox, assertStandInsEnabled, StandInRefusal } from '@/platform/standIns'
import { CLOUD_ERROR_CODES, type CloudFiles } from './contract'

type Code = (typeof CLOUD_ERROR_CODES)[keyof typeof CLOUD_ERROR_CODES]

class CloudFilesError extends Error {
  constructor(
    message: string,
    readonly code: Code,
  ) {
    super(message)
  }
}

const REFUSALS: Record<number, [message: string, code: Code]> = {
  401: ['Nobody is signed in to the cloud drive', CLOUD_ERROR_CODES.signedOut],
  404: ['No such file in the cloud drive', CLOUD_ERROR_CODES.fileNotFound],
}

function withCode(error: unknown): CloudFilesError {
  const known = error instanceof StandInRefusal ? REFUSALS[error.status] : undefined
  return new CloudFilesError(...(known ?? ['The cloud drive does not answer', CLOUD_ERROR_CODES.unknown]))
}

async function unlessMissing<Result>(request: Promise<Result>, fallback: Result): Promise<Result> {
  try {
    return await request
  } catch (error) {
    if (error instanceof CloudFilesError && error.code === CLOUD_ERROR_CODES.fileNotFound) return fallback
    throw error
  }
}

/**
 * Stands in for Google Drive: the sandbox stores the files of each test account. It has no empty folders: a folder
 * exists as soon as it contains a file.
 */
export function openSandboxFiles(): CloudFiles {
  let accessToken = ''

  async function send(path: string, request: Parameters<typeof callSandbox>[1]): Promise<Response> {
    assertStandInsEnabled('Cloud drive')
    try {
      return await callSandbox(`cloud/${path}`, { ...request, token: accessToken })
    } catch (error) {
      throw withCode(error)
    }
  }

  const sendFileRequest = (method: 'GET' | 'HEAD' | 'PUT', path: string, body?: string) =>
    send('file', { method, query: { path }, body })

  const readText = async (path: string) => (await sendFileRequest('GET', path)).text()

  const filesIn = async (folder: string): Promise<string[]> =>
    (await send('list', { query: { folder } })).json()

  return {
    provider: 'googledrive',
    isAvailable: async () => accessToken !== '',
    setAccessToken(token) {
      accessToken = token
    },

    async listFolder(path) {
      const files = await unlessMissing(filesIn(path), [])
      if (files.length > 0) return files
      throw new CloudFilesError('No such folder in the cloud drive', CLOUD_ERROR_CODES.directoryNotFound)
    },

    async exists(path) {
      const isFile = await unlessMissing(
        sendFileRequest('HEAD', path).then(() => true),
        false,
      )
      return isFile || (await unlessMissing(filesIn(path), [])).length > 0
    },

    async makeFolder() {},

    async writeText(path, text) {
      await sendFileRequest('PUT', path, text)
    },

    fileStatus: async path => ({ size: new Blob([await readText(path)]).size }),

    async download(path) {
      await readText(path)
    },

    readText,
  }
}
