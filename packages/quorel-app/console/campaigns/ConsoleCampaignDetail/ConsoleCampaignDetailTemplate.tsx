import Box from '@mui/material/Box'
import Skeleton from '@mui/material/Skeleton'
import Stack from '@mui/material/Stack'
import { CoverPicture } from '#/components/media/CoverPicture'
import type { ViewProps } from '#/components/page'
import { PageState } from '#/components/states/PageState'
import { ConsolePage } from '#/console/shared/ConsolePage'
import { routes } from '#/shell/navigation/routes'
import { CampaignEntryForm, CampaignEntrySlotsSkeleton } from './CampaignEntryForm'
import {
  CampaignInfoSection,
  CampaignInfoSkeleton,
  Eyecatch,
  ProfileImageRequiredNotice,
} from './campaignInfo'
import type { useConsoleCampaignDetail } from './useConsoleCampaignDetail'

const coverHeight = 212
const body = { gap: 6, px: 5, pt: 5 }

const CampaignThumbnail = ({ src }: { src?: string | null }) => (
  <Box sx={{ height: coverHeight, bgcolor: 'grey.100' }}>
    <CoverPicture src={src} first />
  </Box>
)

const placeholder = (
  <div aria-busy>
    <Skeleton variant="rectangular" height={coverHeight} />
    <Stack sx={body}>
      <CampaignInfoSkeleton />
      <CampaignEntrySlotsSkeleton />
    </Stack>
  </div>
)

export function ConsoleCampaignDetailTemplate(props: ViewProps<typeof useConsoleCampaignDetail>) {
  const { campaign: loaded, hasAvatarImage, eyecatch } = props.state
  return (
    <ConsolePage back={routes.ConsoleCampaigns} title={loaded.data?.title}>
      <PageState of={loaded} placeholder={placeholder}>
        {(campaign) => (
          <>
            <CampaignThumbnail src={campaign.thumbnail?.uri} />
            <Stack sx={body}>
              <CampaignInfoSection campaign={campaign} />
              {hasAvatarImage ? (
                <>
                  <Eyecatch src={eyecatch} />
                  <CampaignEntryForm {...props} />
                </>
              ) : (
                <ProfileImageRequiredNotice />
              )}
            </Stack>
          </>
        )}
      </PageState>
    </ConsolePage>
  )
}
