import { otaUpdates } from '@/platform/otaUpdates'

/** The label of the over-the-air update that runs, "v12" as "12"; nothing when none is installed. */
export async function runningUpdateLabel(): Promise<string | undefined> {
  const metadata = await otaUpdates.getUpdateMetadata()
  return metadata?.label.slice(1)
}
