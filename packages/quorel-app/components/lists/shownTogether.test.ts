import { expect, it, vi } from 'vitest'
import { shownTogether } from './shownTogether'

function pictureIn(row: string) {
  document.body.innerHTML = `<div ${row}><img alt="" src="/card.jpg"></div>`
  const picture = document.querySelector('img')!
  Object.defineProperty(picture, 'complete', { value: false })
  shownTogether(picture)
  return picture
}

it('leaves the pictures of the first rows alone', () => {
  expect(pictureIn('').style.visibility).toBe('')
})

it.each(['load', 'error'])(
  'shows the picture of a row that came ahead of the user after its %s',
  async (end) => {
    const picture = pictureIn('data-far')
    expect(picture.style.visibility).toBe('hidden')
    picture.dispatchEvent(new Event(end))
    await vi.waitFor(() => expect(picture.style.visibility).toBe(''))
  },
)
