import Skeleton from '@mui/material/Skeleton'
import { useLayoutEffect, useRef } from 'react'
import { PageHeader } from '#/components/layout/PageHeader'
import { HeaderImageSection } from '#/components/media/HeaderImageSection'
import { generatePath, routes } from '#/shell/navigation/routes'

interface CollectionDetailHeaderProps {
  loading?: boolean
  thumbnail?: { uri?: string | null } | null
  title?: string | null
  artistId?: string | null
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
      const opacity = Math.min((scrollY - fadeFrom) / (picture.current?.offsetHeight || 1), 1)
      coloured.current.style.opacity = `${opacity}`
      coloured.current.style.visibility = opacity > 0 ? 'visible' : 'hidden'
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
      <PageHeader {...close} bgcolor="transparent" sx={{ '&& button': { bgcolor: 'grey.100' } }} />
      <PageHeader
        {...close}
        ref={coloured}
        title={title ?? ''}
        color="white"
        bgcolor="primary.main"
        sx={{ willChange: 'opacity' }}
      />
      <HeaderImageSection ref={picture} imageUri={thumbnail?.uri} expectedRatio={212 / 375}>
        {loading && !thumbnail && <Skeleton variant="rectangular" height="100%" />}
      </HeaderImageSection>
    </>
  )
}
