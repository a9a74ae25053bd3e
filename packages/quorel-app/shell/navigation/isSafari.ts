/** Any browser with its engine, as all are on an iPhone. `index.html` has this as text. */
export const isSafari = () =>
  /AppleWebKit/.test(navigator.userAgent) && !/Chrom(e|ium)\//.test(navigator.userAgent)
