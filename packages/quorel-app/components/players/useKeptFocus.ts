import { useState } from 'react'

/** The `ref` of two buttons that take turns, such as play and pause: the keyboard's focus goes from one to the other. */
export const useKeptFocus = () =>
  useState(() => {
    let wasFocused = false
    return (button: HTMLButtonElement) => {
      if (wasFocused) button.focus({ preventScroll: true })
      return () => {
        wasFocused = document.activeElement === button
      }
    }
  })[0]
