import Box from '@mui/material/Box'
import Typography from '@mui/material/Typography'
import type { ReactNode } from 'react'
import type { ItemType } from '#/api/enumerations/items'
import type { MultipleItemsMissionFragment } from '#/api/fragments/items.generated'
import type { Namespace } from '#/i18n/translations'
import { useTranslator } from '#/i18n/useTranslator'
import { withoutHidden } from '#/shell/data/entries'
import { itemTypes } from './itemTypes'
import { TinyPicture } from './TinyPicture'

interface Attribute {
  label: string
  value: ReactNode
  hidden?: boolean | null
}

const divided = { pl: 3, borderLeft: 1, borderColor: 'grey.200' }

/** Attributes side by side, each with its label above its value. */
export const AttributeRow = (props: { attributes: readonly Attribute[]; leadingDivider?: boolean }) => (
  <Box component="dl" sx={{ display: 'flex', flexWrap: 'wrap', columnGap: 3, rowGap: 2, m: 0 }}>
    {withoutHidden(props.attributes).map(({ label, value }, index) => (
      <Box key={label} sx={index || props.leadingDivider ? divided : undefined}>
        <Typography variant="caption" component="dt" sx={{ color: 'text.hint' }}>
          {label}
        </Typography>
        <Typography variant="subtitle1" component="dd" sx={{ display: 'flex', alignItems: 'center', gap: 1 }}>
          {value}
        </Typography>
      </Box>
    ))}
  </Box>
)

interface RarityNameProps {
  item?: Pick<MultipleItemsMissionFragment, 'rarity' | 'rarityIconImage'> | null
  namespace?: Namespace
}

/** The value of the attribute "rarity". */
export function RarityName({ item, namespace }: RarityNameProps) {
  const { t } = useTranslator(namespace)
  const name = item?.rarity?.name
  return (
    <>
      <TinyPicture src={item?.rarityIconImage?.smallUri} />
      {name ? t(name, name) : '-'}
    </>
  )
}

/** The value of the attribute "type". */
export function ItemTypeName({ type }: { type?: ItemType | null }) {
  const { t } = useTranslator()
  const known = type && itemTypes[type]
  if (!known) return '-'
  return (
    <>
      {known.iconBesideText && <known.Icon fontSize="xSmall" />}
      {t(known.text)}
    </>
  )
}
