import { isDirectoryNotFound } from '@/platform/cloudFiles'
import type { CloudFiles } from '@/platform/cloudFiles/contract'
import { logger } from '@/services/log/logger'
import { useUserStore } from '@/services/user/userStore'

const TAG = 'MAGIC-WALLET-BACKUP'

/** The folder's name contains the customer's id, because one drive can hold the passwords of several accounts. */
function passwordPaths() {
  const id = useUserStore.getState().userDetails?.id
  if (!id) throw new Error('Something went wrong')
  const folder = `/${id}-zorvi-wallet-backups`
  return { folder, file: `${folder}/backed-up-password.json` }
}

const record = (message: string, error: unknown, tag = TAG) =>
  void logger.recordError({ error: new Error(message), extras: { error }, tag })

/** Records that the cloud drive could not be opened. */
export function recordClosedDrive(error: unknown) {
  logger.warn('Error signing in with Google:', { error })
  record('Error signing in with Google', error)
}

async function isFolderThere(drive: CloudFiles, folder: string): Promise<boolean> {
  try {
    const files = await drive.listFolder(folder)
    logger.info('Directory for backup already exists:', { files })
    logger.info('Rewriting file for cloud')
    return true
  } catch (error) {
    record('Failed to read directory for backup', error)
    logger.warn('Directory for backup does not exist:', { error })
    return false
  }
}

async function makeFolder(drive: CloudFiles, folder: string) {
  try {
    await drive.makeFolder(folder)
    logger.info('Successfully created directory for backup')
    return
  } catch (error) {
    record('Failed to create directory for backup', error)
  }
  // The folder may be there although the drive could not list it.
  if (await drive.exists(folder)) return
  logger.warn('Parent directory does not exist')
  try {
    await drive.makeFolder(folder)
  } catch (error) {
    // If the folder is really missing, writing the file fails as well.
    record('Failed to create parent directory', error)
  }
}

/**
 * Writes the backup password to the customer's cloud drive, over the file that is there. Rejects an empty password,
 * because it would replace a good one with nothing.
 */
export async function writePasswordFile(drive: CloudFiles, password: string | undefined): Promise<void> {
  if (!password) throw new Error('No password found or provided for backup')
  const { folder, file } = passwordPaths()
  try {
    if (!(await isFolderThere(drive, folder))) await makeFolder(drive, folder)
    logger.info(`Writing file for backup to ${file}`)
    await drive.writeText(file, JSON.stringify(password))
    logger.info('Successfully wrote file for backup')
  } catch (error) {
    record('Failed to write file for backup createFileForBackup', error)
    if (isDirectoryNotFound(error)) logger.error('Parent directory does not exist error')
    throw error
  }
}

async function downloadIfMissing(drive: CloudFiles, file: string) {
  try {
    await drive.fileStatus(file).catch(() => drive.download(file))
  } catch (error) {
    record('Failed to download file before read', error, 'MAGIC-WALLET-RECOVERY-CLOUD-BACKUP')
  }
}

/** Replaces the error of `JSON.parse`: its message quotes the text, which can be the password. */
function parseJson(text: string): unknown {
  try {
    return JSON.parse(text)
  } catch {
    throw new Error('The file is not valid JSON')
  }
}

/** Reads the password from the customer's cloud drive. Rejects when there is no file, or no readable password in it. */
export async function findPasswordFile(drive: CloudFiles): Promise<string> {
  const { file } = passwordPaths()
  await downloadIfMissing(drive, file)
  const password = parseJson(await drive.readText(file))
  if (typeof password !== 'string' || !password) throw new Error('The file holds no password')
  logger.info('Successfully read directory from cloud')
  return password
}

/** Like `findPasswordFile`, but returns `undefined` instead of rejecting. */
export async function readPasswordFile(drive: CloudFiles): Promise<string | undefined> {
  try {
    return await findPasswordFile(drive)
  } catch (error) {
    record('Failed to read directory from cloud', error)
    return undefined
  }
}
