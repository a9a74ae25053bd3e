import type { Texts } from './lookup'

/** The Japanese namespaces that have arrived: each travels with the modules that name it. */
export const japanese: Texts = {}
