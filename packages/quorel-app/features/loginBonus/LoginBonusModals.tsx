import { ConsecutiveBonusModal } from './ConsecutiveBonusModal'
import { DailyBonusModal } from './DailyBonusModal'
import { useLoginBonus } from './useLoginBonus'

/** What a signed-in fan is given at the start, over whatever page: the daily bonus, then the calendar. */
export default function LoginBonusModals() {
  const { loginBonus, continuousLoginBonus, obtainToday } = useLoginBonus()
  return (
    <>
      {loginBonus && (
        <DailyBonusModal loginBonus={loginBonus.todayBonus} onObtain={() => obtainToday(loginBonus)} />
      )}
      {continuousLoginBonus && (
        <ConsecutiveBonusModal
          open={!loginBonus?.todayBonus}
          loginBonus={continuousLoginBonus}
          onObtainLoginBonus={() => obtainToday(continuousLoginBonus)}
        />
      )}
    </>
  )
}
