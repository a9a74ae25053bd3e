import { runtimeConfig } from '#/shell/config/runtimeConfig'

/** The tenant's help page on a topic, such as "ranking", "appHelp", "terms" or "privacy". */
export const helpPageUrl = (topic: string) => runtimeConfig.helpUrl && runtimeConfig.helpUrl + topic
