import { useId } from 'react'
import { RadioButtons, type RadioButtonsProps } from '../controls/RadioButtons.tsx'
import { ErrorMessage } from './FieldMessage.tsx'
import { FieldTitle } from './FieldTitle.tsx'
import type { FieldError, FieldTexts, TitleProps } from './fieldTypes.ts'

export interface RadioButtonsGroupProps<Value>
  extends Omit<RadioButtonsProps<Value>, 'error' | 'listItems' | 'title'>,
    FieldTexts {
  /** The stem of the title's key. */
  title: string
  listItems?: RadioButtonsProps<Value>['listItems']
  error?: FieldError
  titleProps?: TitleProps
}

export function RadioButtonsGroup<Value extends string | number | boolean>({
  title,
  listItems = [],
  error,
  titleProps,
  t,
  ...props
}: RadioButtonsGroupProps<Value>) {
  const id = useId()

  return (
    <div>
      <FieldTitle id={`${id}title`} {...titleProps}>
        {titleProps?.children ?? t(`${title}Title`)}
      </FieldTitle>
      <RadioButtons
        aria-labelledby={`${id}title`}
        aria-describedby={error?.message && `${id}error`}
        {...props}
        listItems={listItems}
      />
      <ErrorMessage id={`${id}error`} error={error} />
    </div>
  )
}
