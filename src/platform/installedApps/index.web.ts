/** Browsers do not report which apps are installed. */
export const isAppInstalled = async (_address?: string, _androidId?: string): Promise<boolean> => false
