import { runtimeConfig } from '#/shell/config/runtimeConfig'

/** A tenant without NFTs shows no trace of a collection's setting. */
export const shownNftSetting = <Setting>(collection?: { nft?: Setting }) =>
  runtimeConfig.modules.nft ? collection?.nft : undefined
