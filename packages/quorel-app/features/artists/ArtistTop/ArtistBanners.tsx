import Card from '@mui/material/Card'
import CardActionArea from '@mui/material/CardActionArea'
import Stack from '@mui/material/Stack'
import { styleMixins } from '#/components/layout/styleMixins'
import { useSidewaysPlace } from '#/components/lists/useSidewaysPlace'
import { CoverPicture } from '#/components/media/CoverPicture'
import type { ViewProps } from '#/components/page'
import { useTranslator } from '#/i18n/useTranslator'
import { fillTemplate } from '#/shell/navigation/links'
import { linkTo } from '#/shell/navigation/openLink'
import type { useArtistTop } from './useArtistTop'

type State = ViewProps<typeof useArtistTop>['state']

/** One banner fills the width; of several, the next one looks in from the side. */
export function ArtistBanners({ banners, user }: Pick<State, 'banners' | 'user'>) {
  const { t } = useTranslator('artistTop')
  const { ref, onScroll } = useSidewaysPlace('banners')
  if (!banners.length) return null
  return (
    <Stack
      ref={ref}
      onScroll={onScroll}
      direction="row"
      spacing={3}
      sx={{
        px: 5,
        overflowX: 'auto',
        overscrollBehaviorX: 'contain',
        scrollSnapType: 'x mandatory',
        scrollPaddingInline: 20,
        ...styleMixins.hideScrollbar,
      }}
    >
      {banners.map(({ thumbnail, link }, index) => (
        <Card
          key={index}
          elevation={0}
          sx={{
            flexShrink: 0,
            width: banners.length > 1 ? '92%' : 1,
            borderRadius: 3,
            scrollSnapAlign: 'start',
          }}
        >
          <CardActionArea
            {...linkTo(fillTemplate(link?.externalUrl || link?.innerPath || '', { uid: user?.id ?? '' }))}
            aria-label={t('banner', { number: index + 1 })}
            sx={{ display: 'block', aspectRatio: '335 / 184' }}
          >
            <CoverPicture src={thumbnail?.mediumUri} first={index === 0} />
          </CardActionArea>
        </Card>
      ))}
    </Stack>
  )
}
