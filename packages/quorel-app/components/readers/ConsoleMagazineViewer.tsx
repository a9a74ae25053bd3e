import { MagazineReader, type MagazineReaderProps } from './MagazineReader'

/** The artist's preview: nothing is sold, and the story buttons stay in the console. */
export const ConsoleMagazineViewer = (
  props: Pick<MagazineReaderProps, 'loading' | 'open' | 'onClose' | 'item'>,
) => <MagazineReader {...props} hiddenLastPage isConsolePage />
