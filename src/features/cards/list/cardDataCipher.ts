import { base64OfBytes, base64ToHex, bytesOfBase64, decryptAesGcm, sha256 } from '@/platform/crypto'

const TAG_LENGTH = 16

/** The app and the backend each derive the key from the access token of the request, so it is never sent or stored. */
export const deriveAesKeyFromJwt = async (token: string) => base64OfBytes(sha256(token))

function parse<Data>(text: string): Data {
  try {
    return JSON.parse(text) as Data
  } catch {
    // The parser's own error message would quote the decrypted text.
    throw new Error('The text is no JSON')
  }
}

/**
 * Decrypts a response that was encrypted for the holder of this access token. It consists of two Base64 strings with a
 * dot between them: the initialisation vector, and the ciphertext followed by its authentication tag.
 */
export async function decryptApiResponse<Data>(token: string, response: string): Promise<Data> {
  const [iv = '', encryptedText = ''] = response.split('.')
  const encrypted = bytesOfBase64(encryptedText)
  const text = {
    cipherBase64: base64OfBytes(encrypted.slice(0, -TAG_LENGTH)),
    ivHex: base64ToHex(iv),
    tagHex: base64ToHex(base64OfBytes(encrypted.slice(-TAG_LENGTH))),
  }
  const keyBase64 = await deriveAesKeyFromJwt(token)
  try {
    return parse<Data>(await decryptAesGcm({ ...text, keyBase64 }))
  } catch (error) {
    throw new Error(`API response decryption failed: ${(error as Error).message}`, { cause: error })
  }
}
