import { i18n, translator } from '#/i18n/translations'

/** For a request that carries no price: what it would cost isn't what the screen says. Thrown by `prepare`. */
export class PriceChange extends Error {
  constructor() {
    super(translator(i18n.language, 'common')('priceChanged'))
  }
}
