import { type Control, type FieldValues, get } from 'react-hook-form'

// The form library has no public way to these. Look here first when it is updated.

/** Finds out anew whether the form is valid, without showing why it isn't. */
export const renewValidity = <Values extends FieldValues>(control: Control<Values>, isForced?: boolean) =>
  void control._setValid(isForced)

/** The input of a registered field; undefined when the form has no such field. */
export function inputOf<Values extends FieldValues>(control: Control<Values>, name: string) {
  const field: { _f?: { ref: HTMLInputElement } } | undefined = get(control._fields, name)
  return field?._f?.ref
}

/** The value with which a field began. */
export const startOf = <Values extends FieldValues>(control: Control<Values>, name: string): unknown =>
  get(control._defaultValues, name)
