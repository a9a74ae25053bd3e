import { useState } from 'react'
import { BonusCard, BonusText } from '#/components/rewards/BonusCard'
import { useTranslator } from '#/i18n/useTranslator'
import type { Bonus } from './bonusDay'
import { BonusButton, BonusPresent } from './bonusParts'

interface Props {
  loginBonus?: Bonus | null
  onObtain: () => Promise<unknown>
}

/** Today's present. Only its button closes it, also when that fails. */
export function DailyBonusModal({ loginBonus, onObtain }: Props) {
  const { t } = useTranslator('loginBonus')
  const [open, setOpen] = useState(true)
  if (!open || !loginBonus) return null

  return (
    <BonusCard
      title={t('loginBonus')}
      width={280}
      button={<BonusButton onPress={() => onObtain().finally(() => setOpen(false))}>{t('get')}</BonusButton>}
    >
      <BonusPresent bonus={loginBonus} times="x" />
      <BonusText>
        {t('bonusText', { bonus: t(loginBonus.type === 'gachaTicket' ? 'gachaTicket' : 'point') })}
      </BonusText>
    </BonusCard>
  )
}
