import Box from '@mui/material/Box'
import { Search } from 'quorel-ui'
import { useEffect, useEffectEvent, useState } from 'react'

interface ConsoleSearchFieldProps {
  placeholder: string
  /** The term that the list shows. When it changes from outside, the field follows. */
  value: string
  onSearch: (term: string) => void
}

const pause = 300

/** Searches on Enter, and when the typing pauses. */
export function ConsoleSearchField({ placeholder, value, onSearch }: ConsoleSearchFieldProps) {
  const [typed, setTyped] = useState(value)
  const [shown, setShown] = useState(value)
  if (shown !== value) {
    setShown(value)
    if (typed.trim() !== value) setTyped(value)
  }
  function search() {
    const term = typed.trim()
    if (term === value) return
    // Its own term doesn't come from outside: it must not replace what is typed while the list is drawn.
    setShown(term)
    onSearch(term)
  }
  const onPause = useEffectEvent(search)
  // biome-ignore lint/correctness/useExhaustiveDependencies: every key starts the pause anew
  useEffect(() => {
    const timer = setTimeout(onPause, pause)
    return () => clearTimeout(timer)
  }, [typed])
  return (
    <Box
      component="form"
      role="search"
      onSubmit={(event) => {
        event.preventDefault()
        event.stopPropagation()
        search()
      }}
    >
      <Search
        fullWidth
        placeholder={placeholder}
        value={typed}
        onChange={({ target }) => setTyped(target.value)}
        sx={{ my: 2 }}
      />
    </Box>
  )
}
