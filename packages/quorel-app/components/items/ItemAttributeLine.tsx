import { TextLink } from 'quorel-ui'
import type { ItemDescriptionFragment } from '#/api/fragments/items.generated'
import { useTranslator } from '#/i18n/useTranslator'
import { generatePath, routes } from '#/shell/navigation/routes'
import { AttributeRow, ItemTypeName, RarityName } from './AttributeRow'
import type { LinkedUser } from './UserLink'

type AttributedItem = Pick<
  ItemDescriptionFragment,
  'id' | 'type' | 'rarity' | 'rarityIconImage' | 'issuedNumber' | 'issuedArtist' | 'purchasableUsers'
>

export interface ItemAttributeLineProps {
  item?: AttributedItem | null
  /** The item's artist also sees who may buy it. */
  user?: Pick<LinkedUser, 'id'> | null
  showRemaining?: boolean
  remainingNumber?: string | number | null
}

export function ItemAttributeLine({ item, user, showRemaining, remainingNumber }: ItemAttributeLineProps) {
  const { t } = useTranslator('itemInformation')
  const issued = item?.issuedNumber ?? '∞'
  return (
    <AttributeRow
      attributes={[
        {
          label: t('rarity'),
          value: <RarityName item={item} namespace="itemInformation" />,
          hidden: !item?.rarity,
        },
        showRemaining
          ? { label: t('remainingQuantityPerTotal'), value: `${remainingNumber ?? '∞'}/${issued}` }
          : { label: t('numberOfIssues'), value: issued },
        { label: t('type'), value: <ItemTypeName type={item?.type} /> },
        {
          label: t('whoCanPurchase'),
          value: (
            <TextLink href={generatePath(routes.ConsoleItemInformationLimitUser, { itemId: item?.id ?? '' })}>
              {t('specified')}
            </TextLink>
          ),
          hidden: !item?.purchasableUsers?.length || !user || item.issuedArtist?.id !== user.id,
        },
      ]}
    />
  )
}
