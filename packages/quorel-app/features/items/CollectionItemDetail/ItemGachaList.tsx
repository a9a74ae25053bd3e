import Box from '@mui/material/Box'
import ButtonBase from '@mui/material/ButtonBase'
import Typography from '@mui/material/Typography'
import { CoverPicture } from '#/components/media/CoverPicture'
import { HomeListSection } from '#/components/sections/HomeListSection'
import { useTranslator } from '#/i18n/useTranslator'
import { generatePath, routes } from '#/shell/navigation/routes'
import type { CollectionItemDetailQuery } from './CollectionItemDetail.generated'

type Gachas = NonNullable<CollectionItemDetailQuery['item']>['gachas']

export function ItemGachaList({ gachas, artistId }: { gachas: Gachas; artistId: string }) {
  const { t } = useTranslator('collectionItemDetail')
  if (!gachas?.length) return null
  return (
    <HomeListSection
      title={t('gachaLabel')}
      titleTypographyProps={{ variant: 'subtitle1' }}
      items={gachas}
      spacing={3}
      cardWidth={160}
      renderItem={(gacha) => <ItemGachaCard key={gacha.id} gacha={gacha} artistId={artistId} />}
      sx={{ '& > :first-of-type': { mb: 1 } }}
    />
  )
}

const ItemGachaCard = ({ gacha, artistId }: { gacha: NonNullable<Gachas>[number]; artistId: string }) => (
  <ButtonBase
    href={generatePath(routes.ArtistGachaDetail, { artistId, gachaId: gacha.id })}
    sx={{ display: 'block', width: 160 }}
  >
    <Box sx={{ height: 90, borderRadius: 1, bgcolor: 'grey.100' }}>
      <CoverPicture src={gacha.thumbnail?.mediumUri} alt={gacha.name} />
    </Box>
    <Typography variant="subtitle2" component="div" noWrap sx={{ mt: 1 }}>
      {gacha.name}
    </Typography>
  </ButtonBase>
)
