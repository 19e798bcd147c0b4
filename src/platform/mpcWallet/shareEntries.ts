/** The names of what one client of the wallet service keeps in the device keychain. */
export const shareEntries = (clientId: string) => ({
  share: `PortalMpc.shares.${clientId}`,
  metadata: `PortalMpc.metadata.${clientId}`,
  address: `PortalMpc.Address.${clientId}`,
})
