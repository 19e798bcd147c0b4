export { isDirectoryNotFound } from './contract'
export { openSandboxFiles as openCloudFiles } from './sandboxFiles'
