/** A browser does not tell. */
export const isAppInstalled = async (_address?: string, _androidId?: string): Promise<boolean> => false
