import type { TextOptions } from '../lookup'
import { i18n, translator } from '../translations'

/** What a failed rule calls its field, such as `translateLabel('login.email')`. */
export const translateLabel = (key: string, options?: TextOptions) =>
  translator(i18n.language, 'label')(key, options)

/** A text that one rule uses in place of the usual one. */
export const translateMessage = (key: string, options?: TextOptions) =>
  translator(i18n.language, 'message')(key, options)
