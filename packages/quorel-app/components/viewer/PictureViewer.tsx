import { Suspense } from 'react'
import { onDemand } from '#/components/page'
import type { MediaResource } from '#/components/players/resources'

const Viewer = onDemand(async () => ({ default: (await import('./ItemResourceViewer')).ItemResourceViewer }))

export const preparePictureViewer = Viewer.prepare

/** Shows a picture on the whole screen while it is given one; the viewer's code comes with the first. */
export const PictureViewer = ({ uri, onClose }: { uri?: string | false; onClose: () => void }) =>
  uri && (
    <Suspense>
      <Viewer open resource={{ uri } as MediaResource} onClose={onClose} />
    </Suspense>
  )
