import Typography from '@mui/material/Typography'
import { MagazineDirection } from '#/api/enumerations/items'
import { useTranslator } from '#/i18n/useTranslator'
import { PageReader, type ReaderManner } from '../pages/PageReader'
import type { ReaderProps } from '../readerProps'
import { PdfPage } from './PdfPage'
import { usePdfDocument } from './usePdfDocument'

const manner: ReaderManner = {
  record: 'pdf',
  reach: 1,
  guideMilliseconds: 1000,
  countsPanel: true,
  beforeLink: 'rewind',
}

/** A magazine whose pages are one PDF. A vertical one turns sideways too. */
export default function MagazinePlayer({ resourceUrl, ...props }: ReaderProps & { resourceUrl: string }) {
  const { t } = useTranslator()
  const { pdf, failed } = usePdfDocument(resourceUrl)
  return (
    <PageReader
      {...props}
      manner={manner}
      isRightToLeft={props.direction === MagazineDirection.Right}
      pageCount={pdf?.numPages}
      placeholder={failed ? <Typography role="alert">{t('otherErrorMessage')}</Typography> : undefined}
      renderPage={(index, size) => pdf && <PdfPage pdf={pdf} pageNumber={index + 1} {...size} />}
    />
  )
}
