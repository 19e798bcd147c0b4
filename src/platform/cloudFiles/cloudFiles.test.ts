import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { isDirectoryNotFound, openCloudFiles } from '.'

const FOLDER = '/42-zorvi-wallet-backups'
const FILE = `${FOLDER}/backed-up-password.json`

let files: Map<string, string>

beforeEach(() => {
  files = new Map()
  vi.stubGlobal('fetch', async (address: string, request: RequestInit) => {
    const { pathname, searchParams } = new URL(address)
    const path = searchParams.get('path') ?? ''
    if (!(request.headers as Record<string, string>).Authorization) return new Response('', { status: 401 })
    if (pathname.endsWith('/list')) {
      const folder = `${searchParams.get('folder')}/`
      return Response.json([...files.keys()].filter(name => name.startsWith(folder)))
    }
    if (request.method === 'PUT') files.set(path, String(request.body))
    return files.has(path) ? new Response(files.get(path)) : new Response('', { status: 404 })
  })
})

afterEach(() => vi.unstubAllGlobals())

it('keeps a file of the signed-in account and replaces it', async () => {
  const drive = openCloudFiles()
  drive.setAccessToken('account')
  expect(await drive.exists(FOLDER)).toBe(false)
  await drive.makeFolder(FOLDER)
  await drive.writeText(FILE, '"first"')
  await drive.writeText(FILE, '"sécond"')
  expect(await drive.readText(FILE)).toBe('"sécond"')
  expect(await drive.fileStatus(FILE)).toEqual({ size: 9 })
  expect(await drive.exists(FOLDER)).toBe(true)
  expect(await drive.listFolder(FOLDER)).toHaveLength(1)
})

it('tells a missing folder, a missing file and a missing sign-in apart', async () => {
  const drive = openCloudFiles()
  await expect(drive.readText(FILE)).rejects.toMatchObject({ code: 'ERR_AUTHENTICATION_FAILED' })
  drive.setAccessToken('account')
  await expect(drive.readText(FILE)).rejects.toMatchObject({ code: 'ERR_FILE_NOT_FOUND' })
  expect(isDirectoryNotFound(await drive.listFolder(FOLDER).catch(error => error))).toBe(true)
})
