import Box from '@mui/material/Box'
import { Button } from 'quorel-ui'
import { Suspense, useState } from 'react'
import { onDemand } from '#/components/page'
import { useTranslator } from '#/i18n/useTranslator'
import { generatePath, routes } from '#/shell/navigation/routes'
import { GachaDates } from './GachaDates'
import type { Gacha } from './useGachaDraw'

const GachaDetailInfoDialog = onDemand(() => import('./GachaDetailInfoDialog'))

export function GachaInfoRow({ gacha, artistId }: { gacha: Gacha; artistId: string }) {
  const [open, setOpen] = useState(false)
  return (
    <Box sx={{ display: 'flex', alignItems: 'center', gap: 2, minHeight: 36 }}>
      <GachaDates gacha={gacha} />
      <InfoButtons
        onClickDetail={() => setOpen(true)}
        itemsPath={generatePath(routes.GachaItemList, { artistId, gachaId: gacha.id })}
      />
      <Suspense>{open && <GachaDetailInfoDialog gacha={gacha} onClose={() => setOpen(false)} />}</Suspense>
    </Box>
  )
}

export function InfoButtons({
  onClickDetail,
  itemsPath,
}: {
  onClickDetail?: () => void
  itemsPath?: string
}) {
  const { t } = useTranslator('gachaDetail')
  return (
    <Box
      sx={{
        display: 'flex',
        flexShrink: 0,
        gap: 1,
        ml: 'auto',
        '& > .MuiButton-root': { minWidth: 48, px: 2, fontSize: 11 },
      }}
    >
      <Button variant="outlined" size="small" onClick={onClickDetail}>
        {t('detail')}
      </Button>
      <Button variant="outlined" size="small" href={itemsPath}>
        {t('emissionList')}
      </Button>
    </Box>
  )
}
