import Box from '@mui/material/Box'
import ButtonBase from '@mui/material/ButtonBase'
import Stack from '@mui/material/Stack'
import { Fade } from 'quorel-ui'
import type { EventDetailFragment } from '#/api/fragments/events.generated'
import { useTranslator } from '#/i18n/useTranslator'
import { fillTemplate } from '#/shell/navigation/links'
import { linkTo } from '#/shell/navigation/openLink'

interface EventBannerListProps {
  banners: NonNullable<EventDetailFragment['banners']>
  userId?: string
}

export function EventBannerList({ banners, userId = '' }: EventBannerListProps) {
  const { t } = useTranslator('artistTop')
  if (!banners.length) return null
  return (
    <Stack spacing={3} sx={{ px: 5, pb: 3 }}>
      {banners.map(({ link, thumbnail }, index) => {
        const target = linkTo(fillTemplate(link?.externalUrl || link?.innerPath || '', { uid: userId }))
        const picture = (
          <Box
            component="img"
            src={thumbnail?.mediumUri ?? thumbnail?.uri ?? undefined}
            alt={t('banner', { number: index + 1 })}
            sx={{
              display: 'block',
              width: 1,
              borderRadius: 2,
              objectFit: 'cover',
              // An outside banner keeps its own proportions; until they are known it holds a place.
              ...(link?.externalUrl ? { aspectRatio: 'auto 3 / 1' } : { height: 140 }),
            }}
          />
        )
        return (
          <Fade key={index}>
            {target.href ? (
              <ButtonBase {...target} sx={{ display: 'block', borderRadius: 2 }}>
                {picture}
              </ButtonBase>
            ) : (
              picture
            )}
          </Fade>
        )
      })}
    </Stack>
  )
}
