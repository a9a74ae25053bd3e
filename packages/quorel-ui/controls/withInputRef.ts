import type { Ref } from 'react'

/** Hands a form's element reference to the input inside a widget whose own reference is its frame. */
export function withInputRef<SlotProps extends { input?: unknown }>(
  slotProps: SlotProps | undefined,
  ref: Ref<HTMLInputElement> | undefined,
): SlotProps {
  return { ...slotProps, input: { ...(slotProps?.input as object), ...(ref && { ref }) } } as SlotProps
}
