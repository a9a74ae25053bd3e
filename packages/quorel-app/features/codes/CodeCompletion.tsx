import Box from '@mui/material/Box'
import Stack from '@mui/material/Stack'
import { Button, ItemImageArea, type ItemImageSize } from 'quorel-ui'
import { type ReactNode, useEffect, useRef } from 'react'
import type { ItemDetailBoxFragment } from '#/api/fragments/items.generated'
import type { ItemSerialCountDetailFragment } from '#/api/fragments/owned-items.generated'
import { BaseLayout } from '#/components/layout/BaseLayout'
import { heightBelowHeader } from '#/components/layout/styleMixins'
import { FullScreenPageModal } from '#/components/overlays/FullScreenPageModal'
import { ConfettiBurst, type ConfettiHandle } from '#/components/rewards/ConfettiBurst'
import { routes } from '#/shell/navigation/routes'

interface Props {
  open: boolean
  title: string
  /** Milliseconds until the confetti is started; null for none. */
  confettiAfter?: number | null
  /** The way to what was given. */
  check?: { text: string; href: string }
  topText: string
  children: ReactNode
}

/** Lies over the page of a claimed code, and is left by its buttons alone. */
export function CodeCompletion({ open, title, confettiAfter = 0, check, topText, children }: Props) {
  const buttons = (
    <Stack spacing={2} sx={{ px: 5, py: 3, alignItems: 'center' }}>
      {check && (
        <Button size="main" variant="outlined" href={check.href}>
          {check.text}
        </Button>
      )}
      {/* Not `Top`: it leads on to the stored return path, which may be this code's. */}
      <Button size="large" variant="text" href={routes.GlobalHome}>
        {topText}
      </Button>
    </Stack>
  )
  return (
    <FullScreenPageModal open={open}>
      <BaseLayout
        header={{ title }}
        margin
        customNavigation={buttons}
        customNavigationSx={{ bgcolor: 'background.default' }}
      >
        {confettiAfter !== null && <Confetti after={confettiAfter} />}
        <Box sx={{ position: 'relative' }}>{children}</Box>
      </BaseLayout>
    </FullScreenPageModal>
  )
}

function Confetti({ after }: { after: number }) {
  const burst = useRef<ConfettiHandle>(null)
  useEffect(() => {
    const timer = setTimeout(() => burst.current?.start(), after)
    return () => clearTimeout(timer)
  }, [after])
  return <ConfettiBurst ref={burst} sx={{ maxWidth: 600, mx: 'auto' }} />
}

/** One thing in the middle of the room between header and buttons. */
export const Stage = ({ children }: { children: ReactNode }) => (
  <Stack
    sx={{
      minHeight: `calc(${heightBelowHeader} - 180px)`,
      gap: 5,
      alignItems: 'center',
      justifyContent: 'center',
    }}
  >
    {children}
  </Stack>
)

const glowing = ['superrare', 'ultrarare']

type WonItem = ItemDetailBoxFragment | ItemSerialCountDetailFragment['item']

export const WonItemPicture = ({ item, size }: { item?: WonItem; size: ItemImageSize }) => (
  <Box
    component="span"
    sx={{
      display: 'flex',
      '& img': {
        boxShadow: glowing.includes(item?.rarity?.id ?? '') ? '0 0 40px rgba(250, 255, 0, 0.6)' : 'none',
      },
    }}
  >
    <ItemImageArea size={size} src={item?.thumbnail?.front?.uri} />
  </Box>
)
