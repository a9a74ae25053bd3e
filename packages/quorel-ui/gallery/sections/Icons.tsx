import Box from '@mui/material/Box'
import Typography from '@mui/material/Typography'
import type { ComponentType } from 'react'
import { Icons, SnsIcons } from '../../index.ts'
import { Specimen } from '../Specimen.tsx'

function IconGrid({
  icons,
  size,
}: {
  icons: Record<string, ComponentType<{ fontSize?: 'large' }>>
  size?: 'large'
}) {
  return (
    <Box
      sx={{
        display: 'grid',
        gridTemplateColumns: 'repeat(auto-fill, minmax(88px, 1fr))',
        rowGap: 6,
        columnGap: 2,
        width: '100%',
      }}
    >
      {Object.entries(icons).map(([name, Icon]) => (
        <Box key={name} sx={{ display: 'grid', justifyItems: 'center', gap: 2, color: 'text.primary' }}>
          <Icon fontSize={size} />
          <Typography variant="overline" sx={{ fontWeight: 'normal', lineHeight: 1.2 }}>
            {name}
          </Typography>
        </Box>
      ))}
    </Box>
  )
}

export default function IconsSection() {
  return (
    <>
      <Specimen name="Icons" wide>
        <IconGrid icons={Icons} />
      </Specimen>
      <Specimen name="SnsIcons">
        <IconGrid icons={SnsIcons} size="large" />
      </Specimen>
      <Specimen name="States">
        <Icons.Like />
        <Icons.Like filled />
        <Icons.Like liked />
        <Icons.Point unique={false} />
        <Icons.Nft filledColor />
        <Icons.Protect filledColor />
        <Icons.Resale filledColor />
        <Icons.Rotate variant="v2" />
        <Icons.Twitter color="disabled" />
        <Icons.TradeArrow status="dropped" />
      </Specimen>
      <Specimen name="Sizes and colours">
        <Icons.Home fontSize="xSmall" color="default" />
        <Icons.Home fontSize="small" color="primary" />
        <Icons.Home color="secondary" />
        <Icons.Home fontSize="large" color="error" />
        <Icons.Home fontSize="xLarge" sx={{ color: 'text.hint' }} />
      </Specimen>
    </>
  )
}
