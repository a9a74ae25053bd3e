import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Icons } from 'quorel-ui'
import type { ItemSelectBoxFragment } from '#/api/fragments/items.generated'
import { ConsoleItemsDocument } from '#/api/operations/console-items.generated'
import { styleMixins } from '#/components/layout/styleMixins'
import {
  ConsoleItemCardSkeleton,
  ConsoleItemPicture,
  ConsoleItemPrice,
} from '#/console/shared/items/ConsoleItemRow'
import { PickerModal } from '#/console/shared/PickerModal'
import { useTranslator } from '#/i18n/useTranslator'
import { usePagedList } from '#/shell/data/usePagedList'
import { type CandidateRules, isCandidate } from './candidates'

interface Props {
  rules: CandidateRules
  onPick: (itemId: string) => Promise<boolean>
  onClose: () => void
}

/** Drawn only while open, so that every opening asks for the items again. */
export function ItemSelectionModal({ rules, onPick, onClose }: Props) {
  const { t } = useTranslator('consoleCollectionCreate')
  const candidates = usePagedList({
    query: ConsoleItemsDocument,
    variables: {},
    list: (data) => data.artistItems,
    nextPage: (cursor) => ({ pageInput: { cursor } }),
    keep: (item) => isCandidate(item, rules),
  })
  return (
    <PickerModal
      onClose={onClose}
      title={t('itemSelection')}
      list={candidates}
      skeleton={<ConsoleItemCardSkeleton />}
      emptyMessage={t('emptyItemSelect')}
      submitText={() => t('addSelectedItem')}
      onPick={([itemId]) => onPick(itemId!)}
      resetsChoice
    >
      {(item) => <ItemSelectionRow item={item} />}
    </PickerModal>
  )
}

function ItemSelectionRow({ item }: { item: ItemSelectBoxFragment }) {
  const { t: postTexts } = useTranslator('consolePosts')
  const { t } = useTranslator('consoleCollectionCreate')
  return (
    <>
      <ConsoleItemPicture src={item.thumbnail?.front?.smallUri} badge={item.type} />
      <Stack sx={{ flex: 1, minWidth: 0, gap: 1 }}>
        <Typography variant="h6" component="span" sx={styleMixins.lineCamp(2)}>
          {item.title}
        </Typography>
        <Typography variant="caption" color="textSecondary">
          {t('issuedNumber', { number: item.issuedNumber ?? '∞' })}
        </Typography>
        <ConsoleItemPrice item={item} />
      </Stack>
      {item.isPremium && (
        <Icons.MembersOnly
          titleAccess={postTexts('memberOnly')}
          fontSize="small"
          sx={{ color: 'info.main' }}
        />
      )}
    </>
  )
}
