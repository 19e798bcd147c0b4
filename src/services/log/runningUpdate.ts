import { otaUpdates } from '@/platform/otaUpdates'

/** The number of the over-the-air update that is running: "12" for the label "v12". Undefined if there is none. */
export async function runningUpdateLabel(): Promise<string | undefined> {
  const metadata = await otaUpdates.getUpdateMetadata()
  return metadata?.label.slice(1)
}
