import Box from '@mui/material/Box'
import { EmphasizedNumber } from 'quorel-ui'
import { styleMixins } from '#/components/layout/styleMixins'
import { StorageImage } from '#/components/media/StorageImage'
import { useTranslator } from '#/i18n/useTranslator'
import { type Bonus, type BonusCampaign, isOfDay } from './bonusDay'
import { bonusDisplay } from './bonusDisplay'

export const BonusCalendar = ({ bonuses, todayTargetDate, loginBonusUser }: BonusCampaign) => (
  <Box
    component="ol"
    sx={{
      display: 'grid',
      gridTemplateColumns: 'repeat(5, 1fr)',
      placeItems: 'center',
      rowGap: 6,
      width: 1,
      maxHeight: 250,
      px: 0,
      py: 3,
      listStyle: 'none',
      overflowY: 'auto',
      ...styleMixins.hideScrollbar,
    }}
  >
    {bonuses?.map((bonus, position) => (
      <BonusCalendarCell
        key={bonus.bonusKey}
        bonus={bonus}
        isToday={isOfDay(bonus, todayTargetDate)}
        // Received days run from the first without a gap.
        isClear={!!loginBonusUser?.obtainedBonuses?.[position]}
      />
    ))}
  </Box>
)

const scrollTo = (cell: HTMLElement | null) => void cell?.scrollIntoView({ block: 'center' })

function BonusCalendarCell({
  bonus,
  isToday,
  isClear,
}: {
  bonus: Bonus
  isToday: boolean
  isClear: boolean
}) {
  const { t } = useTranslator('consecutiveLoginBonus')
  const { icon, count } = bonusDisplay(bonus) ?? {}
  const ground = icon ? 'common.white' : 'rgba(255, 255, 255, 0.25)'
  return (
    <Box
      component="li"
      ref={isToday ? scrollTo : undefined}
      aria-current={isToday ? 'date' : undefined}
      sx={{
        position: 'relative',
        display: 'grid',
        placeItems: 'center',
        width: 40,
        height: 40,
        borderRadius: '6px',
        bgcolor: isClear ? 'rgba(0, 0, 0, 0.5)' : ground,
        ...(isToday && { border: 1, borderColor: 'bonus.main', boxShadow: '0 0 10px 3px #fad862' }),
      }}
    >
      <Box
        sx={{
          position: 'absolute',
          top: -9,
          px: 1,
          borderRadius: '7px',
          fontSize: 10,
          lineHeight: '14px',
          whiteSpace: 'nowrap',
          bgcolor: isToday ? 'bonus.main' : 'common.black',
          color: isToday ? 'common.black' : 'common.white',
        }}
      >
        {t('day', { day: bonus.bonusKey })}
      </Box>
      <Box sx={{ width: 20, height: 20, opacity: isClear ? 0.5 : 1 }}>{icon}</Box>
      {isClear && (
        <StorageImage
          target="common"
          src="images/bonus/clearStamp.png"
          alt=""
          width={25}
          style={{ position: 'absolute', top: 5, left: 1 }}
        />
      )}
      {!!count && (
        <EmphasizedNumber
          sx={{
            position: 'absolute',
            bottom: -7,
            px: '5px',
            borderRadius: '7px',
            fontSize: 11,
            lineHeight: '14px',
            bgcolor: 'common.black',
            color: 'common.white',
          }}
        >
          ×{count}
        </EmphasizedNumber>
      )}
    </Box>
  )
}
