import Box from '@mui/material/Box'
import Stack from '@mui/material/Stack'
import type { SvgIconProps } from '@mui/material/SvgIcon'
import Typography from '@mui/material/Typography'
import { Button, type ButtonProps, Icons } from 'quorel-ui'
import { type ComponentType, useState } from 'react'
import { HomeListSection } from '#/components/sections/HomeListSection'
import { ConsoleCard } from '#/console/shared/ConsoleCard'
import { ItemTypeSelectModal, PostTypeSelectModal } from '#/console/shared/TypeSelectModal'
import { useTranslator } from '#/i18n/useTranslator'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { withoutHidden } from '#/shell/data/entries'
import { generatePath, routes } from '#/shell/navigation/routes'

interface Tip {
  name: 'item' | 'post' | 'thread'
  Icon: ComponentType<SvgIconProps>
  action: Pick<ButtonProps, 'href' | 'onClick'>
  hidden?: boolean
}

interface ConsoleHomeTipsProps {
  artistId: string
  tips: Record<`${Tip['name']}Cleared`, boolean>
}

export function ConsoleHomeTips({ artistId, tips }: ConsoleHomeTipsProps) {
  const { t } = useTranslator('consoleHome')
  const [sheet, setSheet] = useState<'item' | 'post'>()
  const close = () => setSheet(undefined)
  const { modules } = runtimeConfig
  const cards = withoutHidden<Tip>([
    {
      name: 'item',
      Icon: Icons.OwnedItems,
      action: { onClick: () => setSheet('item') },
      hidden: !modules.item,
    },
    { name: 'post', Icon: Icons.Post, action: { onClick: () => setSheet('post') } },
    {
      name: 'thread',
      Icon: Icons.Thread,
      action: { href: generatePath(routes.ArtistThreadCreate, { artistId }) },
      hidden: !modules.thread,
    },
  ])
  return (
    <>
      <HomeListSection
        title={t('tips')}
        TitleIcon={<Icons.Tips />}
        items={cards}
        spacing={3}
        cardWidth={cardWidth}
        renderItem={(tip) => (
          <ConsoleHomeTipCard key={tip.name} {...tip} isCleared={tips[`${tip.name}Cleared`]} />
        )}
        sx={{ mb: 8 }}
      />
      <ItemTypeSelectModal open={sheet === 'item'} onClose={close} />
      <PostTypeSelectModal open={sheet === 'post'} onClose={close} />
    </>
  )
}

const cardWidth = 152

const clearedMark = {
  position: 'absolute',
  top: 8,
  left: 8,
  fontSize: 12,
  borderRadius: '50%',
  color: 'white',
  bgcolor: 'secondary.main',
}

function ConsoleHomeTipCard({ name, Icon, action, isCleared }: Tip & { isCleared: boolean }) {
  const { t } = useTranslator('consoleHome')
  const color = (open: string) => ({ color: isCleared ? 'text.hint' : open })
  return (
    <ConsoleCard sx={{ flexDirection: 'column', gap: 2, width: cardWidth, height: 1 }}>
      <Box sx={{ display: 'flex' }}>
        <Icon sx={color('text.primary')} />
        {isCleared && <Icons.Check sx={clearedMark} />}
      </Box>
      <Stack sx={{ flex: 1, gap: 1 }}>
        <Typography variant="subtitle1" component="h3" sx={color('text.primary')}>
          {t(`${name}TipTitle`)}
        </Typography>
        <Typography variant="caption" sx={color('text.secondary')}>
          {t(`${name}TipContent`)}
        </Typography>
      </Stack>
      <Button
        {...action}
        color="secondary"
        size="small"
        fullWidth
        disabled={isCleared}
        sx={{ height: 24, minHeight: 0 }}
      >
        {t(isCleared ? 'clear' : 'create')}
      </Button>
    </ConsoleCard>
  )
}
