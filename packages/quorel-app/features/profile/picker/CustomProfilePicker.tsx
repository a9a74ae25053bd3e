import Box from '@mui/material/Box'
import ButtonBase from '@mui/material/ButtonBase'
import Skeleton from '@mui/material/Skeleton'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Button, Icons } from 'quorel-ui'
import { BaseLayout } from '#/components/layout/BaseLayout'
import { SectionBox } from '#/components/layout/boxes'
import { PageMeta } from '#/components/layout/PageMeta'
import { InfiniteList } from '#/components/lists/InfiniteList'
import { CoverPicture } from '#/components/media/CoverPicture'
import type { ViewProps } from '#/components/page'
import { PageState } from '#/components/states/PageState'
import { useTranslator } from '#/i18n/useTranslator'
import { backToProfile, headerButton } from '../editing'
import { CenteredOverlayText } from './CenteredOverlayText'
import { ClearSelectionButton } from './ClearSelectionButton'
import type { PickerEntry, useCustomProfilePicker } from './useCustomProfilePicker'

export type PickerViewProps = ViewProps<() => ReturnType<typeof useCustomProfilePicker>>

interface Look {
  texts: Record<'title' | 'save' | 'notSetTitle' | 'notSetDesc', string>
  /** The least heights. */
  heights: { grid: number; tile: number }
}

const previewHeight = 400

export function CustomProfilePicker({ texts, heights, ...picker }: PickerViewProps & Look) {
  const { page, selected, isSaving, canSave } = picker.state
  const right = (
    <Button
      size="small"
      loading={isSaving}
      disabled={!canSave}
      onClick={picker.onSaveCustomProfile}
      sx={headerButton}
    >
      {texts.save}
    </Button>
  )
  return (
    <BaseLayout header={{ ...backToProfile, title: texts.title, right }}>
      <PageMeta />
      <PageState of={page} placeholder={<Skeleton variant="rectangular" height={previewHeight} />}>
        <Preview picture={selected?.picture} texts={texts} />
        <CustomProfileItemGrid {...picker} heights={heights} />
      </PageState>
    </BaseLayout>
  )
}

const Preview = ({ picture, texts }: Pick<PickerEntry, 'picture'> & Pick<Look, 'texts'>) => (
  <Stack
    spacing={2}
    sx={{ height: previewHeight, justifyContent: 'center', textAlign: 'center', bgcolor: 'grey.100' }}
  >
    {picture ? (
      <CoverPicture src={picture} first />
    ) : (
      <>
        <Typography variant="h4" component="p">
          {texts.notSetTitle}
        </Typography>
        <Typography variant="body2" color="textSecondary" sx={{ whiteSpace: 'pre-line' }}>
          {texts.notSetDesc}
        </Typography>
      </>
    )}
  </Stack>
)

const grid = {
  display: 'grid',
  gridTemplateColumns: 'repeat(4, minmax(0, 1fr))',
  gap: 3,
  // The sign that more is coming.
  '& > :not(.tile)': { gridColumn: '1 / -1' },
}

function CustomProfileItemGrid({ state, onSelect, heights }: PickerViewProps & Pick<Look, 'heights'>) {
  const { items, selected, currentId, paging } = state
  const size = { display: 'flex', width: 1, aspectRatio: '1', minHeight: heights.tile }
  return (
    <SectionBox sx={{ minHeight: heights.grid, py: 5, px: 6 }}>
      <InfiniteList
        {...paging}
        componentProps={{ spacing: 0, sx: grid }}
        itemComponentProps={{ className: 'tile' }}
        nodes={[
          <ClearSelectionButton key="clear" selected={selected} onClick={() => onSelect(null)} sx={size} />,
          ...items.map((entry, index) => (
            <CustomProfileItemTile
              key={entry.id}
              number={index + 1}
              picture={entry.picture}
              isSelected={entry.id === selected?.id}
              isCurrent={entry.id === currentId}
              onClick={() => onSelect(entry)}
              sx={size}
            />
          )),
        ]}
      />
    </SectionBox>
  )
}

interface TileProps extends Pick<PickerEntry, 'picture'> {
  number: number
  isSelected: boolean
  isCurrent: boolean
  onClick: () => void
  sx: object
}

function CustomProfileItemTile({ number, picture, isSelected, isCurrent, ...button }: TileProps) {
  const { t } = useTranslator('customProfileEditWallPaper')
  return (
    <ButtonBase aria-pressed={isSelected} {...button}>
      <Box sx={{ position: 'absolute', inset: 0, bgcolor: 'grey.100' }}>
        <CoverPicture src={picture} alt={t('player:image', { number })} />
      </Box>
      {isCurrent && <CenteredOverlayText text={t('setup')} sx={{ bgcolor: 'grey.50', opacity: 0.8 }} />}
      {isSelected && !isCurrent && (
        <>
          <CenteredOverlayText
            text={t('choosing')}
            sx={{ color: 'grey.50', bgcolor: 'grey.900', opacity: 0.8 }}
          />
          <Icons.Selected color="primary" sx={{ position: 'absolute', top: -4, right: -4 }} />
        </>
      )}
    </ButtonBase>
  )
}
