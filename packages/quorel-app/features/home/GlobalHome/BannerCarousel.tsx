import Box from '@mui/material/Box'
import ButtonBase from '@mui/material/ButtonBase'
import Skeleton from '@mui/material/Skeleton'
import Stack from '@mui/material/Stack'
import { type UIEvent, useLayoutEffect, useRef, useState } from 'react'
import type { BannerConnectionFragment } from '#/api/fragments/organization.generated'
import { styleMixins } from '#/components/layout/styleMixins'
import { CoverPicture } from '#/components/media/CoverPicture'
import { useTranslator } from '#/i18n/useTranslator'
import { scrollManner } from '#/shell/device/lessMotion'
import { fillTemplate } from '#/shell/navigation/links'
import { linkTo } from '#/shell/navigation/openLink'

const gap = 10
const slide = { width: `${100 / 1.1}%`, aspectRatio: '335 / 184', borderRadius: 3 }

/** So many slides stand again at both ends, so that the row never seems to end. */
const copies = 2

interface BannerCarouselProps {
  loading: boolean
  banners: readonly BannerConnectionFragment[] | null
  userId?: string
}

export function BannerCarousel({ loading, banners, userId = '' }: BannerCarouselProps) {
  if (loading)
    return <Skeleton variant="rectangular" sx={{ ...slide, height: 'auto', mx: 'auto', mb: '24px' }} />
  if (!banners?.length) return null
  return <Banners banners={banners} userId={userId} />
}

function Banners({ banners, userId }: { banners: readonly BannerConnectionFragment[]; userId: string }) {
  const { t } = useTranslator('artistTop')
  const count = banners.length
  const loops = count > 1
  const { row, index, goTo, onScroll } = useLoop(count)
  const places = loops ? Array.from({ length: count + 2 * copies }, (_, place) => place - copies) : [0]

  return (
    <Box sx={{ mb: loops ? '-16px' : 0 }}>
      <Stack
        ref={row}
        direction="row"
        onScroll={loops ? onScroll : undefined}
        sx={{
          position: 'relative',
          gap: `${gap}px`,
          justifyContent: loops ? 'start' : 'center',
          overflowX: loops ? 'auto' : 'hidden',
          overscrollBehaviorX: 'contain',
          scrollSnapType: 'x mandatory',
          ...styleMixins.hideScrollbar,
        }}
      >
        {places.map((place) => {
          const { thumbnail, text, link } = banners[(place + copies * count) % count]!
          const isCopy = place < 0 || place >= count
          return (
            <ButtonBase
              key={place}
              {...linkTo(fillTemplate(link?.externalUrl || link?.innerPath || '', { uid: userId }))}
              aria-label={text || t('banner', { number: place + 1 })}
              aria-hidden={isCopy}
              tabIndex={isCopy ? -1 : 0}
              sx={{
                ...slide,
                flexShrink: 0,
                overflow: 'hidden',
                bgcolor: 'grey.50',
                scrollSnapAlign: 'center',
                scrollSnapStop: 'always',
              }}
            >
              <CoverPicture src={thumbnail?.mediumUri ?? thumbnail?.uri} alt={text} first={place === 0} />
            </ButtonBase>
          )
        })}
      </Stack>
      {loops && (
        <Stack direction="row" sx={{ height: 40, justifyContent: 'center', alignItems: 'center' }}>
          {banners.map((_, place) => (
            <ButtonBase
              key={place}
              aria-label={t('banner', { number: place + 1 })}
              aria-current={place === index}
              onClick={() => goTo(place)}
              sx={{
                width: 24,
                height: 32,
                '&::before': {
                  content: '""',
                  width: 8,
                  height: 8,
                  borderRadius: '50%',
                  bgcolor: place === index ? 'grey.700' : 'grey.100',
                  transition: 'background-color 0.2s',
                },
              }}
            />
          ))}
        </Stack>
      )}
    </Box>
  )
}

function centre(row: HTMLElement | null, place: number, behavior: ScrollBehavior) {
  const target = row?.children[place + copies] as HTMLElement | undefined
  if (!row || !target) return
  row.scrollTo({ left: target.offsetLeft - (row.clientWidth - target.clientWidth) / 2, behavior })
}

/** Moves a row that came to rest on a copy to the slide that it stands for. */
function useLoop(count: number) {
  const row = useRef<HTMLDivElement>(null)
  const rest = useRef<ReturnType<typeof setTimeout>>(undefined)
  const [index, setIndex] = useState(0)

  useLayoutEffect(() => {
    if (count > 1) centre(row.current, 0, 'instant')
  }, [count])

  return {
    row,
    index,
    goTo: (place: number) => centre(row.current, place, scrollManner()),
    onScroll({ currentTarget }: UIEvent<HTMLElement>) {
      const step = (currentTarget.firstElementChild as HTMLElement).offsetWidth + gap
      const place = Math.round(currentTarget.scrollLeft / step) - copies
      const real = (place + count) % count
      setIndex(real)
      clearTimeout(rest.current)
      if (place !== real) rest.current = setTimeout(() => centre(row.current, real, 'instant'), 120)
    },
  }
}
