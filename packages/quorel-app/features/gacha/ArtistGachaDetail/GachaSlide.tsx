import Box from '@mui/material/Box'
import Typography from '@mui/material/Typography'
import { memo, useEffect, useState } from 'react'
import { styleMixins } from '#/components/layout/styleMixins'
import { useTranslator } from '#/i18n/useTranslator'
import type { Gacha } from './useGachaDraw'

export const slideHeight = styleMixins.bgImageHeight(3 / 4)

const afterChange = 100

export const GachaSlide = memo(function GachaSlide({ gacha, isNear }: { gacha: Gacha; isNear: boolean }) {
  const { t } = useTranslator('gachaDetail')
  const src = gacha.thumbnail?.mediumUri
  const [isWanted, setWanted] = useState(isNear)
  // Starting a download takes most of a frame, which the change of slide doesn't have to spare.
  useEffect(() => {
    if (!isNear) return
    const timer = setTimeout(() => setWanted(true), afterChange)
    return () => clearTimeout(timer)
  }, [isNear])
  return (
    <Box sx={{ ...slideHeight, '& img': { display: 'block', width: 1, height: 1, objectFit: 'cover' } }}>
      {src && (
        <img src={src} alt={gacha.name ?? ''} loading={isWanted ? 'eager' : 'lazy'} draggable={false} />
      )}
      {gacha.isSoldOut && (
        <Typography
          variant="subtitle1"
          component="span"
          sx={{
            position: 'absolute',
            top: 8,
            right: 8,
            px: 3,
            py: 1,
            borderRadius: 1,
            color: 'common.white',
            bgcolor: 'error.main',
          }}
        >
          {t('soldOutLabel')}
        </Typography>
      )}
    </Box>
  )
})
