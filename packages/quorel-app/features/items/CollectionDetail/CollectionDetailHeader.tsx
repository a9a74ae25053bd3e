import Skeleton from '@mui/material/Skeleton'
import { useLayoutEffect, useRef } from 'react'
import { PageHeader } from '#/components/layout/PageHeader'
import { HeaderImageSection } from '#/components/media/HeaderImageSection'
import { generatePath, routes } from '#/shell/navigation/routes'
import type { CollectionHeading } from './useCollectionDetail'

interface CollectionDetailHeaderProps
  extends Partial<Pick<CollectionHeading, 'thumbnail' | 'title' | 'artistId'>> {
  loading?: boolean
}

const fadeFrom = 20

/** The collection's picture, and a header that takes on colour as the picture scrolls away. */
export function CollectionDetailHeader({ loading, thumbnail, title, artistId }: CollectionDetailHeaderProps) {
  const picture = useRef<HTMLDivElement>(null)
  const coloured = useRef<HTMLDivElement>(null)

  // Past React, so that scrolling draws nothing anew.
  useLayoutEffect(() => {
    const fade = () => {
      if (!coloured.current) return
      const share = (scrollY - fadeFrom) / (picture.current?.offsetHeight || 1)
      coloured.current.style.opacity = `${Math.max(0, Math.min(share, 1))}`
    }
    fade()
    addEventListener('scroll', fade, { passive: true })
    return () => removeEventListener('scroll', fade)
  }, [])

  const close = {
    back: true,
    type: 'modal',
    defaultBackPage: artistId ? generatePath(routes.ArtistCollections, { artistId }) : undefined,
  } as const
  return (
    <>
      {/* Only a look: the coloured header takes the presses, also while it can't be seen. */}
      <PageHeader {...close} inert bgcolor="transparent" sx={{ '&& button': { bgcolor: 'grey.100' } }} />
      <PageHeader
        {...close}
        ref={coloured}
        title={title ?? ''}
        color="white"
        bgcolor="primary.main"
        sx={{ willChange: 'opacity', '&:has(:focus-visible)': { opacity: '1 !important' } }}
      />
      <HeaderImageSection ref={picture} imageUri={thumbnail?.uri} expectedRatio={212 / 375}>
        {loading && !thumbnail && <Skeleton variant="rectangular" height="100%" />}
      </HeaderImageSection>
    </>
  )
}
