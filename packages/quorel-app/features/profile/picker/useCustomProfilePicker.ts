import type { TypedDocumentNode } from '@apollo/client'
import { useMutation } from '@apollo/client/react'
import { useState } from 'react'
import type { ItemType } from '#/api/enumerations/items'
import { UpdateCustomProfileDocument } from '#/api/operations/profile.generated'
import { useOwnMessages } from '#/i18n/messages'
import type { PageInput } from '#/schema/types.generated'
import type { Connection } from '#/shell/data/connection'
import { useLoaded } from '#/shell/data/useLoaded'
import { useOneAtATime } from '#/shell/data/useOneAtATime'
import { usePagedList } from '#/shell/data/usePagedList'
import { useSaveAndReturn } from '../editing'

export interface PickerEntry {
  /** Of the item. Empty in the choice of a user who has none set. */
  id: string
  picture?: string | null
}

interface PickerSource<Data, Item> {
  query: TypedDocumentNode<
    Data,
    { organizationPortfoliosType?: ItemType | null; pageInput?: PageInput | null }
  >
  type: ItemType
  field: 'avatarItemId' | 'wallpaperItemId'
  holdings: (data: Data) => Connection<{ item?: Item | null }> | null | undefined
  current: (data: Data) => NoInfer<Item> | null | undefined
  pictureOf: (item: NoInfer<Item>) => string | null | undefined
}

/** Lets the user choose one of their items of a type for the profile, or none. */
export function useCustomProfilePicker<Data, Item extends { id: string }>(source: PickerSource<Data, Item>) {
  const { showError, withdraw } = useOwnMessages()
  const saveAndReturn = useSaveAndReturn()
  const [update] = useMutation(UpdateCustomProfileDocument)
  const list = usePagedList({
    query: source.query,
    variables: { organizationPortfoliosType: source.type },
    list: source.holdings,
    nextPage: (cursor) => ({ pageInput: { cursor } }),
  })

  const toEntry = (item?: Item | null): PickerEntry => ({
    id: item?.id ?? '',
    picture: item && source.pictureOf(item),
  })
  const current = toEntry(list.data && source.current(list.data))
  // A tap counts for as long as the stored choice is the one that it was made against.
  const [tapped, setTapped] = useState<{ entry: PickerEntry | null; against: string }>()
  const selected = tapped?.against === current.id ? tapped.entry : current

  const { run, busy: isSaving } = useOneAtATime()
  const onSaveCustomProfile = () =>
    run(async () => {
      withdraw()
      const updateCustomProfileInputs = { [source.field]: selected?.id ?? null }
      await saveAndReturn(() => update({ variables: { updateCustomProfileInputs } })).catch(showError)
    })

  return {
    state: {
      page: useLoaded(list),
      items: list.items.flatMap(({ item }) => (item ? toEntry(item) : [])),
      paging: list.paging,
      currentId: current.id,
      selected,
      isSaving,
      canSave: selected?.id !== current.id,
    },
    actions: {
      onSelect: (entry: PickerEntry | null) => setTapped({ entry, against: current.id }),
      onSaveCustomProfile,
    },
  }
}
