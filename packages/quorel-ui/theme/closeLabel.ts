/** The accessible name of the kit's own close buttons, in the language of the page. */
export const closeLabel = () => (document.documentElement.lang === 'ja' ? '閉じる' : 'Close')
