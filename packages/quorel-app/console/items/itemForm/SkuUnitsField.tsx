/*
 * Edits the units an item is sold in: a switch, and under it a sortable list of rows with name,
 * stock and picture. SkuUnitsField owns the field array and hands `remove` and `move` to the rows,
 * which address their values by index and so follow the list when it is reordered. StockCheck
 * draws nothing; it watches the issued number and the stocks and has the stocks validated again
 * when one of them changes. Stored data is used only for the remainder shown under a stock, and is
 * found by the unit's id.
 */
import Box from '@mui/material/Box'
import Divider from '@mui/material/Divider'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Button, Icons, MaterialArea } from 'quorel-ui'
import { ErrorMessage } from 'quorel-ui/fields/FieldMessage.tsx'
import { memo, useEffect, useState } from 'react'
import { type UseFieldArrayReturn, useFieldArray, useFormContext, useWatch } from 'react-hook-form'
import { ThumbnailField } from '#/components/forms/uploadFields'
import { useGroupError } from '#/components/forms/useFormField'
import { useSortableRow } from '#/components/lists/useSortableRow'
import { BottomSheetModal } from '#/components/overlays/BottomSheetModal'
import { useConfirm } from '#/components/overlays/confirm'
import { Hint } from '#/console/shared/formSections'
import { translateLabel } from '#/i18n/validation/fieldTexts'
import { isSkuRemainingShownInItemEdit } from '#/shell/config/tenantTraits'
import {
  ItemFormNumberField,
  ItemFormTextField,
  ItemFormToggleField,
  RemoveRowButton,
  RowsHeader,
} from './itemFields'
import { useItemForm, useItemValue } from './itemFormContext'
import { type ItemFormValues, type SkuUnitValues, takenOf } from './itemFormValues'
import { useThumbnailShape } from './mediaSections'
import { Remainder } from './salesSections'
import { useImageUpload } from './useResourceUpload'

const units = 'skuSettings.units'
/**
 * Reaching this number disables the add button. Nothing else in this component counts the rows, so
 * a stored item with more units still shows them all.
 */
const mostUnits = 20
/**
 * Shared by the heading and the rows, so that the pictures stand under their title.
 */
const pictureColumn = 96
/**
 * Has no `id`, which is what tells a new unit from a stored one. The empty stock means that the
 * unit has no limit of its own.
 */
const emptyUnit: SkuUnitValues = { unitName: '', stock: '', thumbnail: null }

export function SkuUnitsField() {
  const { t } = useItemForm()
  // A unit's own `id` must not give way to the key of its row.
  const { fields, append, replace, remove, move } = useFieldArray<ItemFormValues, typeof units, '_id'>({
    name: units,
    keyName: '_id',
  })
  // Switching on starts with one blank row rather than an empty list; switching off empties the
  // list, so units typed before don't come back when it is switched on again.
  return (
    <div>
      <ItemFormToggleField
        name="hasSku"
        title={
          <>
            {t('settingSKULabel')}
            <Hint text={t('settingSKUDesc')} />
          </>
        }
        onToggled={(isOn) => replace(isOn ? [emptyUnit] : [])}
      >
        <RowsHeader onAdd={() => append(emptyUnit)} disabled={fields.length >= mostUnits}>
          <Box sx={{ flex: 1 }}>{t('skuValue')}</Box>
          <Box sx={{ width: pictureColumn, textAlign: 'center' }}>{t('thumbnail')}</Box>
        </RowsHeader>
        <Stack role="list" sx={{ gap: 3, '& > *': { contain: 'layout style' } }}>
          {fields.map(({ _id, id }, index) => (
            <SkuUnitRow key={_id} index={index} unitId={id} remove={remove} move={move} />
          ))}
        </Stack>
        <StockCheck />
      </ItemFormToggleField>
      <UnitsRefusal />
    </div>
  )
}

/**
 * Shows the error that belongs to `skuSettings` as a whole, beside the switch and not among its
 * children, as it may concern the list and no single row.
 */
const UnitsRefusal = () => <ErrorMessage error={useGroupError('skuSettings')} />

/** The stocks add up to the issued number, so each is checked again when any of them changes. */
function StockCheck() {
  const { trigger } = useFormContext<ItemFormValues>()
  const figures = useWatch<ItemFormValues, ['issuedNumber', typeof units], ItemFormValues, unknown[]>({
    name: ['issuedNumber', units],
    // Picks out the stocks, so that typing a unit's name or changing its picture doesn't set off
    // the check. An issued number of 10 with stocks 6 and 4 gives [10, 6, 4].
    compute: ([issuedNumber, rows]) => [issuedNumber, ...rows.map(({ stock }) => stock)],
  })
  // The first figure is the issued number. Cutting it off makes the remaining indexes those of the
  // rows: [10, 6, 4] triggers `skuSettings.units.0.stock` and `skuSettings.units.1.stock`.
  // Changing one stock can thereby clear or raise the message at another.
  useEffect(() => {
    void trigger(figures.slice(1).map((_, index) => `${units}.${index}.stock` as const))
  }, [figures, trigger])
  return null
}

type RowProps = { index: number; unitId?: string } & Pick<UseFieldArrayReturn, 'remove' | 'move'>

/**
 * Memoized on index, id and the two callbacks, so a row added at the end leaves those above it
 * alone.
 */
const SkuUnitRow = memo(function SkuUnitRow({ index, unitId, remove, move }: RowProps) {
  const { t, stored } = useItemForm()
  const { getValues } = useFormContext<ItemFormValues>()
  const confirm = useConfirm()
  const isLimited = useItemValue('hasIssuedNumber')
  const { rowRef, handleRef, dragging } = useSortableRow('SKU_ITEM', move)
  // Built from the current place: after a move the same row, kept by its `_id` key, reads and
  // writes under its new index.
  const unit = `${units}.${index}` as const
  // Matched by id and not by place, since rows may have been moved or removed since the item was
  // loaded. A unit added in this form finds nothing.
  const storedUnit = stored?.skuSettings?.units?.find(({ id }) => id === unitId)
  // A remainder needs a limit now, a stored issued number other than 0, and a unit that is already
  // stored; a new unit has no sales to subtract.
  const showsRemainder = isSkuRemainingShownInItemEdit() && isLimited && !!stored?.issuedNumber && storedUnit

  // The name is read when the question is asked, so the row needn't subscribe to it. A unit
  // without a name is called SKU in the title.
  const askToRemove = () =>
    confirm({
      title: t('removeUnitTitle', { unitName: getValues(`${unit}.unitName`) || 'SKU' }),
      content: t('removeUnitDesc'),
      okText: t('remove'),
      cancelText: t('close'),
      run: () => remove(index),
    })

  return (
    <Stack
      ref={rowRef}
      role="listitem"
      direction="row"
      sx={{ gap: 3, pb: 2, borderBottom: 1, borderColor: 'grey.100', opacity: dragging ? 0.4 : 1 }}
    >
      <Stack sx={{ flex: 1, minWidth: 0, gap: 2 }}>
        <ItemFormTextField
          name={`${unit}.unitName`}
          hiddenTitle={translateLabel('consoleItemCreate.unitName')}
          placeholder={t('unitNamePlaceholder')}
        />
        <ItemFormNumberField
          name={`${unit}.stock`}
          hiddenTitle={t('issuedNumberLabel')}
          placeholder={t(isLimited ? 'stockPlaceholder' : 'stockNoLimitPlaceholder')}
          disabled={!isLimited}
        />
        {showsRemainder && <Remainder name={`${unit}.stock`} taken={takenOf(storedUnit)} />}
      </Stack>
      <SkuUnitThumbnailField index={index} />
      <Stack sx={{ gap: 7, pt: 1 }}>
        <Box
          ref={handleRef}
          role="button"
          tabIndex={0}
          aria-label={t('moveUnit')}
          sx={{
            display: 'grid',
            placeItems: 'center',
            width: 40,
            height: 40,
            cursor: 'grab',
            touchAction: 'none',
          }}
        >
          <Icons.Sort sx={{ color: 'text.secondary' }} />
        </Box>
        <RemoveRowButton onClick={askToRemove} />
      </Stack>
    </Stack>
  )
})

function SkuUnitThumbnailField({ index }: { index: number }) {
  const { t, write } = useItemForm()
  const shape = useThumbnailShape()
  const [sheet, setSheet] = useState({ open: false, imageUrl: '' })
  // Only `open` changes. The url stays in the state, so the sheet keeps its picture until another
  // one is opened.
  const close = () => setSheet({ ...sheet, open: false })
  const name = `${units}.${index}.thumbnail` as const
  return (
    <Stack sx={{ width: pictureColumn, alignItems: 'center' }}>
      <ThumbnailField
        name={name}
        shape={shape}
        upload={useImageUpload()}
        open={{ label: t('thumbnailImage'), onClick: (imageUrl) => setSheet({ open: true, imageUrl }) }}
      />
      <BottomSheetModal
        open={sheet.open}
        onClose={close}
        breakpoints={[0, 1]}
        initialBreakpoint={1}
        fitContent
      >
        <Stack id="fullHeightModal" sx={{ gap: 4, p: 5, pb: 3 }}>
          <Typography variant="h5" component="h2" align="center">
            {t('thumbnailImage')}
          </Typography>
          <MaterialArea
            type="image"
            resource={sheet}
            sx={{ width: 250, height: shape === 'square' ? 250 : 400 }}
            onClose={() => {
              // The sheet shows a picture that is about to be gone, so it is closed along with the
              // removal. Null is the value of a unit without a picture, as in `emptyUnit`; `write`
              // marks the field as changed and validates it.
              close()
              write(name, null)
            }}
          />
          <Divider />
          <Button variant="text" color="inherit" onClick={close} sx={{ mx: 'auto' }}>
            {t('close')}
          </Button>
        </Stack>
      </BottomSheetModal>
    </Stack>
  )
}
