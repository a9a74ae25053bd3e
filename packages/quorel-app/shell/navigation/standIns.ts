// Replaced by the configuration and the device modules as soon as they are there.
export const runtimeConfig = { applicationType: 'organization', artistId: '' }
export const isNativeApp = () => false
export const currentPlatform = () => 'web'
let reloadedFor: string[] = []
export const getChunkFileErrors = async () => reloadedFor
export const setChunkFileErrors = async (names: string[]) => {
  reloadedFor = names
}
