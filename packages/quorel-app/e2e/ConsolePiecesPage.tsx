import { gql, type TypedDocumentNode } from '@apollo/client'
import { useQuery } from '@apollo/client/react'
import { useState } from 'react'
import { ConsoleItemsDocument } from '#/api/operations/console-items.generated'
import { TextInputField } from '#/components/forms/fields'
import { CollectionStatusChips } from '#/console/collections/CollectionStatusChips'
import { PostTypeFilter, type PostTypeFilterProps } from '#/console/posts/PostTypeFilter'
import { ConsoleForm } from '#/console/shared/ConsoleForm'
import { ConsolePage } from '#/console/shared/ConsolePage'
import { InfoRow } from '#/console/shared/InfoRow'
import { ConsoleItemCardSkeleton, ConsoleItemPicture } from '#/console/shared/items/ConsoleItemRow'
import { PickerModal } from '#/console/shared/PickerModal'
import { useCsvExport } from '#/console/shared/useCsvExport'
import { useCharge } from '#/shell/data/useCharge'
import { useLoaded } from '#/shell/data/useLoaded'
import { usePagedList } from '#/shell/data/usePagedList'
import { routes } from '#/shell/navigation/routes'

type Profile = { profileText: string }

const profile: TypedDocumentNode<{ artist: Profile }> = gql`query Profile { artist { id profileText } }`
const saveProfile: TypedDocumentNode<object, Profile> = gql`
  mutation SaveProfile($profileText: String) { updateArtistProfileText(profileText: $profileText) { id profileText } }
`
const members: TypedDocumentNode<{ file: { csvUrl: string | null } }> = gql`
  query Members { file: artistExportPatronsCsv(productIds: []) { csvUrl } }
`

/** The console's shared pieces on one page. */
export default function ConsolePiecesPage() {
  const artist = useLoaded(useQuery(profile), (data) => data.artist)
  const { charge } = useCharge(saveProfile, { keyed: false })
  const { exportCsv } = useCsvExport(members, ({ file }) => file.csvUrl, { missing: 'No file' })
  const items = usePagedList({
    query: ConsoleItemsDocument,
    variables: {},
    list: (data) => data.artistItems,
    nextPage: (cursor) => ({ pageInput: { cursor } }),
  })
  const [isPicking, setPicking] = useState(false)
  const [type, setType] = useState<PostTypeFilterProps['type']>()

  async function pick(ids: string[]) {
    const result = await charge({ profileText: `${ids.length} picked` })
    if (result.outcome === 'refused') throw result.error
  }

  return (
    <ConsolePage margin back={routes.ConsoleItems} title="Pieces">
      <PostTypeFilter type={type} onFilter={setType} />
      <InfoRow label="Type" fallback="all types">
        {type}
      </InfoRow>
      <InfoRow label="Collection">
        <CollectionStatusChips status="published" formattedStartedAt="2020/01/01 10:00" />
      </InfoRow>
      <button type="button" onClick={() => setPicking(true)}>
        Pick
      </button>
      <button type="button" onClick={() => exportCsv()}>
        Export
      </button>
      <ConsoleForm
        namespace="consoleMyProfileEdit"
        schema={(joi) => ({ profileText: joi.string() })}
        edit={{ of: artist, toValues: ({ profileText }): Profile => ({ profileText }) }}
        onSave={(values) => charge(values)}
        question={{ title: 'Sure?', okText: 'Yes' }}
        success="Saved"
        submit={{ children: 'Save' }}
      >
        <TextInputField name="profileText" />
      </ConsoleForm>
      <PickerModal
        open={isPicking}
        onClose={() => setPicking(false)}
        title="Items"
        multiple
        list={items}
        skeleton={<ConsoleItemCardSkeleton />}
        submitText={(count) => `Add ${count}`}
        onPick={pick}
      >
        {(item) => (
          <>
            <ConsoleItemPicture item={item} showIcon />
            {item.title}
          </>
        )}
      </PickerModal>
    </ConsolePage>
  )
}
