import Box from '@mui/material/Box'
import Typography from '@mui/material/Typography'
import type { ComponentType } from 'react'
import { IconButton } from '../../index.ts'
import { Specimen } from '../Specimen.tsx'

const members = Object.entries(IconButton) as [string, ComponentType<{ 'aria-label': string }>][]

export default function IconButtonsSection() {
  return (
    <>
      <Specimen name="IconButton" wide>
        <Box
          sx={{
            display: 'grid',
            gridTemplateColumns: 'repeat(auto-fill, minmax(88px, 1fr))',
            rowGap: 4,
            columnGap: 2,
            width: '100%',
          }}
        >
          {members.map(([name, Member]) => (
            <Box key={name} sx={{ display: 'grid', alignItems: 'center', justifyItems: 'center', gap: 1 }}>
              <Member aria-label={name} />
              <Typography variant="overline" sx={{ fontWeight: 'normal', lineHeight: 1.2 }}>
                {name}
              </Typography>
            </Box>
          ))}
        </Box>
      </Specimen>
      <Specimen name="Sizes">
        {(['xSmall', 'small', 'medium', 'large', 'xLarge'] as const).map((size) => (
          <IconButton.Search key={size} size={size} bgcolor="grey.50" aria-label={size} />
        ))}
      </Specimen>
      <Specimen name="Badges">
        <IconButton.Thread badge={{ badgeContent: 12, color: 'error' }} aria-label="Threads" />
        <IconButton.Notice badge={{ variant: 'dot', color: 'error' }} aria-label="Notices" />
        <IconButton.AvatarNoImage badge aria-label="Account" />
        <IconButton.PickUp badge aria-label="Pick-up" />
      </Specimen>
      <Specimen name="States">
        <IconButton.Like aria-label="Like" />
        <IconButton.Like liked aria-label="Liked" />
        <IconButton.Plus disabled aria-label="Disabled" />
        <IconButton.Close bgcolor="grey.50" aria-label="On a surface" />
        <IconButton.Share color="primary.main" aria-label="Coloured" />
      </Specimen>
    </>
  )
}
