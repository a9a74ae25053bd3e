import { render, screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { expect, test, vi } from 'vitest'
import type { ThreadBoxFragment } from '#/api/fragments/community.generated'
import type { PostBoxFragment } from '#/api/fragments/posts.generated'
import { PersonalInfoModalContext } from '#/components/personalInfo/personalInfoModal'
import { PostCard, type PostCardProps } from '#/components/posts/PostCard'
import { ThreadCard, type ThreadCardProps } from '#/components/threads/ThreadCard'
import { AppThemeRoot } from '#/shell/theme/AppThemeRoot'

const artist = { id: 'a1', displayName: 'ひなた', patron: { isPersonalInformationRequired: true } }
const showModal = vi.fn()

function show(card: React.ReactNode) {
  showModal.mockClear()
  render(
    <AppThemeRoot>
      <PersonalInfoModalContext value={{ showModal }}>{card}</PersonalInfoModalContext>
    </AppThemeRoot>,
  )
}

const showPost = (post: Partial<PostBoxFragment>, props?: Partial<PostCardProps>) =>
  show(<PostCard {...props} post={{ id: 'p1', isPremium: true, artist, ...post } as PostBoxFragment} />)

const opener = () => screen.getByLabelText('ポストを開く ひなた')
const isDisabled = (name: string) => screen.getByRole<HTMLButtonElement>('button', { name }).disabled

test('a closed post names the plan that opens it and takes no like', async () => {
  showPost({ isAccessible: false, planId: 'gold', planTitle: 'ゴールド' })
  expect(opener().getAttribute('href')).toBeNull()
  expect([isDisabled('いいね'), isDisabled('コメント')]).toEqual([true, true])
  await userEvent.click(opener())
  expect(await screen.findByText('このポストの閲覧には「ゴールド」への加入が必要です。')).toBeTruthy()
  expect(screen.getByRole('link', { name: '詳しく見る' }).getAttribute('href')).toBe('/artists/a1/membership')
})

test('a member who owes information is asked for it before a post opens', async () => {
  showPost({ isAccessible: true }, { isMembershipPersonalInformationRequired: true })
  expect([isDisabled('いいね'), isDisabled('コメント')]).toEqual([true, false])
  await userEvent.click(opener())
  expect(showModal).toHaveBeenCalledOnce()
})

test('an open post is a link', () => {
  showPost({ isAccessible: true })
  expect(opener().getAttribute('href')).toBe('/posts/p1')
})

const premium = {
  id: 't1',
  name: 'スレッド',
  isPremium: true,
  isAccessible: false,
  artist,
} as unknown as ThreadBoxFragment

test.each<[string, Partial<ThreadCardProps>, { href: string | null; asks: boolean; notice: boolean }]>([
  ['a fan gets the notice', {}, { href: null, asks: false, notice: true }],
  ['a member reads it', { hasPatron: true }, { href: '/threads/t1', asks: false, notice: false }],
  [
    'a member who owes information is asked for it',
    { hasPatron: true, isShowModalPersonalInfoRequire: true },
    { href: null, asks: true, notice: false },
  ],
  [
    'which no thread for all needs',
    { thread: { ...premium, isPremium: false, isAccessible: true }, isShowModalPersonalInfoRequire: true },
    { href: '/threads/t1', asks: false, notice: false },
  ],
])('a members-only thread: %s', async (_, props, expected) => {
  const onClick = vi.fn((event: React.MouseEvent) => event.preventDefault())
  show(<ThreadCard thread={premium} onClick={onClick} {...props} />)
  const card = screen.getByText('スレッド').closest('a, button')!
  expect(card.getAttribute('href')).toBe(expected.href)
  await userEvent.click(card)
  expect(onClick).toHaveBeenCalledOnce()
  expect(showModal.mock.calls.length).toBe(expected.asks ? 1 : 0)
  expect(!!screen.queryByText('ひなたのプレミアムメンバーに加入する必要があります。')).toBe(expected.notice)
})
