import { useState } from 'react'
import { BonusCard, BonusText } from '#/components/rewards/BonusCard'
import { useTranslator } from '#/i18n/useTranslator'
import { BonusCalendar } from './BonusCalendar'
import { type Bonus, type BonusCampaign, bonusDay } from './bonusDay'
import { bonusDisplay } from './bonusDisplay'
import { BonusButton, BonusPresent } from './bonusParts'

interface Props {
  open: boolean
  loginBonus: BonusCampaign
  onObtainLoginBonus: () => Promise<unknown>
}

export function ConsecutiveBonusModal({ open, loginBonus, onObtainLoginBonus }: Props) {
  const { t } = useTranslator('consecutiveLoginBonus')
  const [stage, setStage] = useState<'offered' | 'pressed' | 'closed'>('offered')
  const { today, next, isOpen, button, isDisabled } = bonusDay(loginBonus)
  // Once its button was pressed the modal stays, though the day is no longer open.
  if (!open || stage === 'closed' || (stage === 'offered' && !isOpen)) return null

  const isRecorded = !isOpen
  const label = isRecorded ? 'close' : button
  const close = () => setStage('closed')
  const typeName = (bonus: Bonus) => {
    const display = bonusDisplay(bonus)
    return display ? t(display.typeName) : ''
  }

  function obtain() {
    setStage('pressed')
    return onObtainLoginBonus()
  }

  const shown = next?.bonus ?? today
  return (
    <BonusCard
      title={t(isRecorded && next ? 'nextTitle' : 'title')}
      width={264}
      onClose={close}
      button={
        <BonusButton disabled={isDisabled} onPress={label === 'close' ? close : obtain}>
          {t(label)}
        </BonusButton>
      }
    >
      {isRecorded && shown ? (
        <>
          <BonusPresent bonus={shown} times="×" />
          <BonusText>
            {t(next ? 'gotNextDay' : 'gotBonus', { day: next?.inDays, typeName: typeName(shown) })}
          </BonusText>
        </>
      ) : (
        <>
          <BonusText>{t('description')}</BonusText>
          <BonusCalendar {...loginBonus} />
        </>
      )}
    </BonusCard>
  )
}
