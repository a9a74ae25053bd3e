import type { LinkProps } from '@mui/material/Link'
import Skeleton from '@mui/material/Skeleton'
import Stack from '@mui/material/Stack'
import type { SxProps, Theme } from '@mui/material/styles'
import Typography, { type TypographyProps } from '@mui/material/Typography'
import { TextLink } from 'quorel-ui'
import { layerSx } from 'quorel-ui/theme/layerSx.ts'
import { type ComponentType, type ReactNode, useId } from 'react'
import { SectionBox } from '#/components/layout/boxes'
import { CardRow } from '#/components/lists/CardRow'
import { EmptyMessage } from '#/components/lists/EmptyMessage'
import { useTranslator } from '#/i18n/useTranslator'

export interface HomeListSectionProps<Item> {
  loading?: boolean
  loadingItemLength?: number
  title?: ReactNode
  titleTypographyProps?: TypographyProps
  subTitle?: ReactNode
  subTitleTypographyProps?: TypographyProps
  TitleLoadingComponent?: ReactNode
  TitleIcon?: ReactNode
  listHref?: string
  items?: readonly Item[] | null
  renderItem?: (item: Item, index: number) => ReactNode
  LoadingComponent?: ComponentType
  sx?: SxProps<Theme>
  spacing?: number
  /** Of narrow cards, so that as many are drawn at once as the screen shows. */
  cardWidth?: number
  /** Text of the link to the full list. */
  trans?: ReactNode
  transTypographyProps?: Omit<LinkProps, 'href'>
  EmptyComponent?: ReactNode
  allwayShowList?: boolean
}

/** A title with a link to the full list, and one row of cards that scrolls sideways. */
export function HomeListSection<Item>({
  loading = false,
  loadingItemLength = 5,
  title,
  titleTypographyProps,
  subTitle,
  subTitleTypographyProps,
  TitleLoadingComponent,
  TitleIcon,
  listHref,
  items,
  renderItem,
  LoadingComponent = 'div' as unknown as ComponentType,
  sx,
  spacing = 5,
  cardWidth,
  trans,
  transTypographyProps,
  EmptyComponent,
  allwayShowList = false,
}: HomeListSectionProps<Item>) {
  const { t } = useTranslator()
  const titleId = useId()
  const hasItems = !!items?.length
  const showsLink = !!listHref && (hasItems || allwayShowList)
  const heading = (
    <Typography variant="h3" component="h2" id={titleId} {...titleTypographyProps}>
      {title}
    </Typography>
  )

  return (
    <SectionBox aria-labelledby={title ? titleId : undefined} aria-busy={loading} sx={sx}>
      <Stack
        direction="row"
        spacing={4}
        sx={{
          minHeight: 28,
          px: 5,
          mb: subTitle ? 1 : 4,
          alignItems: 'center',
          justifyContent: 'space-between',
        }}
      >
        {(loading && !hasItems && TitleLoadingComponent) || (
          <Stack direction="row" spacing={2} sx={{ alignItems: 'center', minWidth: 0 }}>
            {!TitleLoadingComponent && TitleIcon}
            {heading}
          </Stack>
        )}
        {showsLink ? (
          <TextLink
            href={listHref}
            variant="h5"
            color="primary"
            {...transTypographyProps}
            sx={layerSx({ flexShrink: 0 }, transTypographyProps?.sx)}
          >
            {trans}
          </TextLink>
        ) : (
          listHref && loading && <Skeleton variant="large" width="10%" />
        )}
      </Stack>
      {subTitle && (
        <Typography variant="caption" component="p" {...subTitleTypographyProps} sx={{ px: 5, mb: 4 }}>
          {subTitle}
        </Typography>
      )}
      {loading || hasItems ? (
        <CardRow
          // Its placeholders were drawn at once, which says nothing of the cards.
          key={String(loading)}
          name={loading ? undefined : `${title} ${listHref}`}
          count={loading ? loadingItemLength : items!.length}
          draw={(index) => (loading ? <LoadingComponent /> : renderItem?.(items![index]!, index))}
          spacing={spacing}
          cardWidth={cardWidth}
        />
      ) : (
        (EmptyComponent ?? <EmptyMessage>{t('emptyMessage')}</EmptyMessage>)
      )}
    </SectionBox>
  )
}
