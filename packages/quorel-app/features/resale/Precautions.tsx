import type { ReactNode } from 'react'
import { ConsentForm } from '#/components/forms/ConsentForm'
import { useTranslator } from '#/i18n/useTranslator'
import { Banner } from './notes'
import { Heading } from './ResalePage'

interface PrecautionsProps {
  namespace: 'resaleCreatePrecaution' | 'resaleApplicationCreatePrecaution'
  backPath: string
  onSubmit: () => void
  children: ReactNode
}

/** A seller's or a buyer's notes, between the request to read them and the consent. */
export function Precautions({ namespace, backPath, onSubmit, children }: PrecautionsProps) {
  const { t } = useTranslator(namespace)
  return (
    <>
      <Heading>{t('resaleInfo')}</Heading>
      <Banner>{t('resaleNote')}</Banner>
      {children}
      <ConsentForm namespace={namespace} submit={{ onClick: onSubmit }} defaultBackPage={backPath} />
    </>
  )
}
