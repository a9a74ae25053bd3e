import { act, render, screen } from '@testing-library/react'
import { useState } from 'react'
import { expect, test, vi } from 'vitest'
import { steadyPage } from './steadyPage'

test('only what says something new is drawn, and a press does what the newest answer asks for', () => {
  const [drawn, pressed] = [vi.fn(), vi.fn()]
  let answer = (_likes: number, _asked: string) => {}
  const Page = steadyPage(
    () => {
      const [{ likes, asked }, setAnswer] = useState({ likes: 1, asked: 'first' })
      answer = (likes, asked) => setAnswer({ likes, asked })
      return { state: { posts: [{ likes }] }, actions: { onLike: () => pressed(asked) } }
    },
    ({ state, onLike }) => {
      drawn()
      return (
        <button type="button" onClick={onLike}>
          {state.posts[0]?.likes}
        </button>
      )
    },
  )
  render(<Page />)
  act(() => answer(1, 'second'))
  expect(drawn).toHaveBeenCalledOnce()
  act(() => screen.getByText('1').click())
  act(() => answer(2, 'third'))
  act(() => screen.getByText('2').click())
  expect(pressed.mock.calls).toEqual([['second'], ['third']])
})
