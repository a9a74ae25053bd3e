import Box from '@mui/material/Box'
import ButtonBase from '@mui/material/ButtonBase'
import Skeleton from '@mui/material/Skeleton'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { EmphasizedNumber, Icons, ItemImageArea, SkeletonText } from 'quorel-ui'
import type { ItemSerialCountDetailFragment } from '#/api/fragments/owned-items.generated'
import { NotFoundPage } from '#/components/errorPages/NotFoundPage'
import { RarityName } from '#/components/items/AttributeRow'
import { ownedItemPath } from '#/components/items/itemPaths'
import { styleMixins } from '#/components/layout/styleMixins'
import { Repeated } from '#/components/lists/Repeated'
import type { ViewProps } from '#/components/page'
import { PageState } from '#/components/states/PageState'
import { useTranslator } from '#/i18n/useTranslator'
import { generatePath, routes } from '#/shell/navigation/routes'
import { CodeCompletion, WonItemPicture } from '../CodeCompletion'
import { CheckBar, RedemptionFrame } from '../RedemptionFrame'
import type { useQRcodeGetItemMulti } from './useQRcodeGetItemMulti'

export function QRcodeGetItemMultiTemplate({ state, ...actions }: ViewProps<typeof useQRcodeGetItemMulti>) {
  const { t } = useTranslator('qrCodeGetItemMulti')
  const { bundle } = state
  if (bundle.status === 'missing') return <NotFoundPage useNextRouter={false} />
  const entries = bundle.data?.items ?? []
  const bar = bundle.data && (
    <CheckBar
      state={state}
      {...actions}
      labels={{
        signUp: t('registerMember'),
        claim: t('acquireItem'),
        claimed: t('alreadyAcquired'),
        unavailable: t('currentUnavailable'),
      }}
      question={{ title: t('confirmAcquireItemTitle'), okText: t('earn') }}
    />
  )
  return (
    <RedemptionFrame bar={bar}>
      <PageState of={bundle} placeholder={<QRcodeItemMultiSkeleton />}>
        <Stack component="ul" spacing={4} sx={{ m: 0, p: 0, pb: 4 }}>
          {entries.map((entry, index) => (
            <QRcodeItemMultiRow key={index} itemSerial={entry} />
          ))}
        </Stack>
      </PageState>
      <CodeCompletion
        open={state.showCompletedScreen}
        title={t('getItemMultiCompleteTitle')}
        confettiAfter={state.completed ? 300 : null}
        check={{ text: t('checkItems'), href: generatePath(routes.MyOwnedItems) }}
        topText={t('goToTop')}
      >
        <Box sx={grid}>
          {entries.map((entry, index) => (
            <QRcodeItemMultiCompletionCell key={index} itemSerial={entry} />
          ))}
        </Box>
      </CodeCompletion>
    </RedemptionFrame>
  )
}

const grid = {
  display: 'grid',
  gridTemplateColumns: { xs: 'repeat(3, minmax(0, 1fr))', md: 'repeat(4, minmax(0, 1fr))' },
  justifyItems: 'center',
  rowGap: 4,
  py: 5,
}

const row = { gap: 3, p: 3, alignItems: 'center', borderRadius: 3, bgcolor: 'grey.50' }

type EntryProps = { itemSerial: ItemSerialCountDetailFragment }

function QRcodeItemMultiRow({ itemSerial: { item, sku, count } }: EntryProps) {
  const { t } = useTranslator('qrCodeGetItemMulti')
  return (
    <Stack component="li" direction="row" sx={row}>
      <ItemImageArea size="x-small" src={item?.thumbnail?.front?.smallUri} />
      <Stack spacing={1} sx={{ flex: 1, minWidth: 0 }}>
        <Typography variant="subtitle1" component="h2" sx={styleMixins.lineCamp(2)}>
          {item?.title}
        </Typography>
        {sku && <Typography variant="caption">{sku.unitName}</Typography>}
        {item?.rarity && (
          <Typography
            variant="caption"
            color="textSecondary"
            sx={{ display: 'flex', alignItems: 'center', gap: 1 }}
          >
            <RarityName item={item} />
          </Typography>
        )}
      </Stack>
      <Stack direction="row" sx={{ gap: 1, alignItems: 'baseline' }}>
        <EmphasizedNumber variant="h2">{count}</EmphasizedNumber>
        <Typography variant="caption">{t('sheet')}</Typography>
      </Stack>
    </Stack>
  )
}

const QRcodeItemMultiSkeleton = () => (
  <Repeated times={7}>
    <Stack direction="row" sx={{ ...row, minHeight: 100 }}>
      <Skeleton variant="rectangular" width={85} height={68} />
      <Box sx={{ flex: 1 }}>
        <SkeletonText variant="small" numberOfLine={3} lastWidth="40%" />
      </Box>
    </Stack>
  </Repeated>
)

const badge = {
  position: 'absolute',
  right: 8,
  bottom: 8,
  display: 'flex',
  alignItems: 'center',
  gap: 1,
  px: 2,
  borderRadius: 3,
  bgcolor: 'secondary.main',
  color: 'white',
}

const QRcodeItemMultiCompletionCell = ({ itemSerial: { item, sku, count } }: EntryProps) => (
  <ButtonBase href={ownedItemPath({ id: item?.id, sku })} aria-label={item?.title ?? undefined}>
    <WonItemPicture item={item} size="medium" />
    {(count ?? 0) > 1 && (
      <Typography variant="subtitle2" component="span" sx={badge}>
        <Icons.OwnedItems color="white" sx={{ fontSize: 12 }} />
        {`×${count}`}
      </Typography>
    )}
  </ButtonBase>
)
