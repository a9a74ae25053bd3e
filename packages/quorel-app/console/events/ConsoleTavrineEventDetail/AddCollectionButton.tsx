import { useState } from 'react'
import { RowPicture } from '#/components/media/RowPicture'
import { FloatingAddButton } from '#/console/shared/FloatingAddButton'
import { PickerModal } from '#/console/shared/PickerModal'
import { useTranslator } from '#/i18n/useTranslator'
import { usePagedList } from '#/shell/data/usePagedList'
import { SelectCollectionDocument } from './ConsoleTavrineEventDetail.generated'
import { CollectionFacts, CollectionSkeleton, collectionPicture } from './collectionParts'

interface Props {
  addedIds: string[]
  onAdd: (collectionIds: string[]) => Promise<unknown>
}

export function AddCollectionButton(props: Props) {
  const [open, setOpen] = useState(false)
  return (
    <>
      <FloatingAddButton onClick={() => setOpen(true)} />
      {open && <SelectCollectionModal {...props} onClose={() => setOpen(false)} />}
    </>
  )
}

/** Exists only while open, so that every opening asks the service again. */
function SelectCollectionModal({ addedIds, onAdd, onClose }: Props & { onClose: () => void }) {
  const { t } = useTranslator('consoleEventDetail')
  const candidates = usePagedList({
    query: SelectCollectionDocument,
    variables: {},
    list: (data) => data.artistCollections,
    nextPage: (cursor) => ({ pageInput: { cursor } }),
    keep: ({ id, event }) => !event?.id && !addedIds.includes(id),
  })
  return (
    <PickerModal
      multiple
      onClose={onClose}
      title={t('selectCollection')}
      list={candidates}
      skeleton={<CollectionSkeleton />}
      skeletonCount={1}
      emptyMessage={t('collectionItemEmptyMessage')}
      submitText={(number) => t('addSelectedCollection', { number })}
      onPick={onAdd}
    >
      {(collection) => (
        <>
          <RowPicture src={collection.thumbnail?.uri} {...collectionPicture} />
          <CollectionFacts collection={collection} oneLine />
        </>
      )}
    </PickerModal>
  )
}
