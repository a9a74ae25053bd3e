import { createContext, use } from 'react'
import { type FieldPath, type FieldPathValue, useFormContext, useWatch } from 'react-hook-form'
import type { ItemType } from '#/api/enumerations/items'
import { useTranslator } from '#/i18n/useTranslator'
import type { ItemFormValues, StoredItem } from './itemFormValues'

export type ItemField = FieldPath<ItemFormValues>

/** `stored` is there on editing. */
export const ItemFormContext = createContext<{ type: ItemType; stored?: StoredItem }>({ type: 'image' })

/** What a section knows of its form. `write` sets a value as if the artist had. */
export function useItemForm() {
  const { setValue } = useFormContext<ItemFormValues>()
  const { t } = useTranslator('consoleItemCreate')
  const write = <Name extends ItemField>(name: Name, value: FieldPathValue<ItemFormValues, Name>) =>
    setValue(name, value as never, { shouldDirty: true, shouldValidate: true })
  return { ...use(ItemFormContext), t, write }
}

export const useItemValue = <Name extends ItemField>(name: Name) =>
  useWatch<ItemFormValues, Name>({ name, exact: true })
