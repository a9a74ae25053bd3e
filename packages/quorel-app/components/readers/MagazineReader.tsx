import { Suspense, useState } from 'react'
import { MagazineDirection } from '#/api/enumerations/items'
import type { HeldItem } from '#/components/items/itemRecords'
import { onDemand } from '#/components/page'
import { usePinchZoom } from '#/components/viewer/usePinchZoom'
import { chooseReader } from './chooseReader'
import { WaitingReader } from './ReaderFrame'
import type { ReaderProps } from './readerProps'

const MagazinePlayer = onDemand(() => import('./pdf/MagazinePlayer'))
const MangaPlayer = onDemand(() => import('./MangaPlayer'))
const DrmMagazineViewer = onDemand(() => import('./protected/DrmMagazineViewer'))

export type MagazineReaderProps = Omit<ReaderProps, 'item' | 'direction'> & {
  item?: HeldItem | null
  open: boolean
  loading?: boolean
}

const directions = Object.values(MagazineDirection)

/** A magazine over the whole screen, in the reader that its pages need. */
export function MagazineReader({ open, ...props }: MagazineReaderProps) {
  usePinchZoom(open)
  return open && <ChosenReader key={props.item?.id} {...props} />
}

function ChosenReader({ item, loading, ...props }: Omit<MagazineReaderProps, 'open'>) {
  // A later refetch must not take the page away.
  const [hasLoaded, setLoaded] = useState(!loading)
  if (!loading && !hasLoaded) setLoaded(true)

  const waiting = <WaitingReader title={item?.title} onClose={props.onClose} />
  if (!item || !hasLoaded) return waiting

  const shared = {
    ...props,
    item,
    direction:
      directions.find((known) => known === item.metadata?.magazine?.pageDirection) ?? MagazineDirection.Left,
  }
  const readers = {
    protected: <DrmMagazineViewer open resource={item.resource} onClose={props.onClose} />,
    pictures: <MangaPlayer {...shared} />,
    pdf: <MagazinePlayer {...shared} resourceUrl={item.resource?.uri ?? ''} />,
  }
  return <Suspense fallback={waiting}>{readers[chooseReader(item)]}</Suspense>
}
