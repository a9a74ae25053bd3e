import Avatar from '@mui/material/Avatar'
import Box from '@mui/material/Box'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import type { ReactNode } from 'react'
import { StorageImage } from '#/components/media/StorageImage'
import { useTranslator } from '#/i18n/useTranslator'
import { withoutHidden } from '#/shell/data/entries'
import { NftTokenIdCopy } from '../NftTokenIdCopy'
import type { NftDetail } from './useOwnedItemNftItemDetail'

type Row = { title: string; value: ReactNode; hidden?: boolean }

const mark = { width: 20, height: 20 }

export function NftItemDetailTable({
  nftActive,
  nftToken,
  item,
}: Pick<NftDetail, 'nftActive' | 'nftToken' | 'item'>) {
  const { t } = useTranslator('nftItemDetail')
  const artist = nftToken?.metadata?.item?.item?.issuedArtist
  const hidden = !nftActive
  const rows = withoutHidden<Row>([
    { title: t('serialNumber'), value: item.serialNumber },
    { title: t('nftItems:tokenId'), value: <NftTokenIdCopy tokenId={item.tokenId} /> },
    {
      title: t('nftOwner'),
      value: <Box sx={{ maxWidth: 200, wordBreak: 'break-all' }}>{nftToken?.ownedByUserAddress}</Box>,
      hidden,
    },
    {
      title: t('nftIssuer'),
      value: (
        <>
          <Avatar src={artist?.avatar?.uri ?? undefined} alt="" sx={mark} />
          {artist?.displayName}
        </>
      ),
      hidden,
    },
    {
      title: t('blockChain'),
      value: (
        <>
          {item.chainName === 'polygon' && (
            <StorageImage target="common" src="images/nft/polygon.png" alt="" {...mark} />
          )}
          {item.chainName}
        </>
      ),
    },
    {
      title: t('royalty'),
      value: typeof item.royalty === 'number' && <Box sx={{ whiteSpace: 'nowrap' }}>{item.royalty}%</Box>,
    },
    { title: t('createdAt'), value: nftToken?.formattedCreatedAt, hidden },
  ])
  return (
    <Stack component="dl" spacing={2} sx={{ m: 0 }}>
      {rows.map(({ title, value }) => (
        <NftDetailRow key={title} title={title} value={value} />
      ))}
    </Stack>
  )
}

const NftDetailRow = ({ title, value }: Row) => (
  <Stack
    direction="row"
    sx={{
      gap: 4,
      minHeight: 52,
      px: 4,
      py: 2,
      alignItems: 'center',
      justifyContent: 'space-between',
      border: 1,
      borderColor: 'divider',
      borderRadius: 2,
    }}
  >
    <Typography variant="body2" component="dt" color="textSecondary">
      {title}
    </Typography>
    <Typography variant="subtitle1" component="dd" sx={{ display: 'flex', alignItems: 'center', gap: 2 }}>
      {value}
    </Typography>
  </Stack>
)
