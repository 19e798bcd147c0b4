/** The names of the entries in the device's keychain for one client of the wallet service. */
export const shareEntries = (clientId: string) => ({
  share: `PortalMpc.shares.${clientId}`,
  metadata: `PortalMpc.metadata.${clientId}`,
  address: `PortalMpc.Address.${clientId}`,
})
