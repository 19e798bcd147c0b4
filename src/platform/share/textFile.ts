import { File, Paths } from 'expo-file-system'
import { shareAsync } from 'expo-sharing'

/** Other apps can't read this folder. The share sheet gives only the chosen app access, and only to this file. */
const textFile = () => new File(Paths.cache, 'shared.txt')

export async function shareTextFile(dialogTitle: string, text: string) {
  const file = textFile()
  file.write(text)
  await shareAsync(file.uri, { dialogTitle, mimeType: 'text/plain' })
}

export function deleteTextFile() {
  const file = textFile()
  if (file.exists) file.delete()
}
