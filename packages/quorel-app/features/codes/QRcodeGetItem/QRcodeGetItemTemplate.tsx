import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Fade, ItemImageArea, ItemImageAreaSkeleton, SerialNumber, SkeletonText } from 'quorel-ui'
import type { ItemDetailBoxFragment } from '#/api/fragments/items.generated'
import { AttributeRow, ItemTypeName, RarityName } from '#/components/items/AttributeRow'
import { ItemActionBar } from '#/components/items/ItemActionBar'
import { ownedItemPath } from '#/components/items/itemPaths'
import { descriptionOf } from '#/components/items/itemRecords'
import { useLoginGate } from '#/components/login/loginGate'
import type { ViewProps } from '#/components/page'
import { PageState } from '#/components/states/PageState'
import { useTranslator } from '#/i18n/useTranslator'
import { CodeCompletion, Stage, WonItemPicture } from '../CodeCompletion'
import { CheckBar, RedemptionFrame } from '../RedemptionFrame'
import type { useQRcodeGetItem } from './useQRcodeGetItem'

export function QRcodeGetItemTemplate({ state, ...actions }: ViewProps<typeof useQRcodeGetItem>) {
  const { t } = useTranslator('qrCodeGetItem')
  const { handleLoginModal } = useLoginGate()
  const { item, itemId, completed } = state
  const bar = (
    <>
      <ItemActionBar
        pageName="QRcodeGetItem"
        itemId={itemId}
        artistId={item?.issuedArtist?.id ?? ''}
        startItems={[{ type: 'itemInfo', onClick: handleLoginModal() }]}
        endItems={[{ type: 'comment', title: item?.commentCount ?? 0 }]}
      />
      <CheckBar
        state={state}
        {...actions}
        labels={{
          signUp: t('onCheckTextNotLogin'),
          claim: t('onCheckTextDefault'),
          claimed: t('onCheckTextCannot'),
        }}
        question={{
          title: t('titleConfirm'),
          okText: t('okTextConfirm'),
          cancelText: t('cancelTextConfirm'),
        }}
      />
    </>
  )
  return (
    <RedemptionFrame title={completed ? t('title') : ''} bar={bar}>
      <PageState of={state.answer} placeholder={<QRcodeItemSkeleton />}>
        {item && (
          <Fade in>
            <Stack spacing={3} sx={{ py: 4 }}>
              <QRcodeItemSummary item={item} serialId={state.serialId} />
              <QRcodeItemAttributes item={item} />
            </Stack>
          </Fade>
        )}
      </PageState>
      <CodeCompletion
        open={completed}
        title={t('completionTitle')}
        check={{ text: t('checkItem'), href: ownedItemPath({ id: itemId, sku: item?.sku }) }}
        topText={t('goToTop')}
      >
        <Stage>
          <WonItemPicture item={item} size="large" />
        </Stage>
      </CodeCompletion>
    </RedemptionFrame>
  )
}

function QRcodeItemSummary({ item, serialId }: { item: ItemDetailBoxFragment; serialId: string }) {
  const { t } = useTranslator('qrCodeGetItem')
  const picture = item.thumbnail?.front?.smallUri
  return (
    <>
      {picture && (
        <Stack sx={{ alignItems: 'center' }}>
          <ItemImageArea size="large" src={picture} />
        </Stack>
      )}
      <Typography variant="h3" component="h2">
        {item.title}
      </Typography>
      {item.sku && (
        <Typography variant="subtitle1" component="p" color="textSecondary">
          {item.sku.unitName}
        </Typography>
      )}
      <Stack direction="row" sx={{ gap: 2, alignItems: 'center' }}>
        <Typography variant="caption" sx={{ flexShrink: 0, color: 'text.hint' }}>
          {t('serialNumber')}
        </Typography>
        <SerialNumber label={serialId} />
      </Stack>
    </>
  )
}

function QRcodeItemAttributes({ item }: { item: ItemDetailBoxFragment }) {
  const { t } = useTranslator('qrCodeGetItem')
  return (
    <>
      <Typography variant="body2">{descriptionOf(item)}</Typography>
      <AttributeRow
        attributes={[
          {
            label: t('rarity'),
            value: <RarityName item={item} namespace="qrCodeGetItem" />,
            hidden: !item.rarity,
          },
          { label: t('numberOfIssues'), value: item.issuedNumber ?? '∞', hidden: item.hideSalesNumber },
          { label: t('type'), value: <ItemTypeName type={item.type} /> },
        ]}
      />
    </>
  )
}

const QRcodeItemSkeleton = () => (
  <Stack spacing={3} sx={{ py: 4 }}>
    <Stack sx={{ alignItems: 'center' }}>
      <ItemImageAreaSkeleton size="large" />
    </Stack>
    <div>
      <SkeletonText variant="medium" numberOfLine={4} lastWidth="60%" />
    </div>
  </Stack>
)
