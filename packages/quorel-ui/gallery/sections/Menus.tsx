import { useState } from 'react'
import {
  Button,
  Icons,
  MenuDrawer,
  MenuHeader,
  MenuListItem,
  MenuProfile,
  ScrollTag,
  Switch,
  TextLink,
} from '../../index.ts'
import { picture } from '../picture.ts'
import { Specimen } from '../Specimen.tsx'

const tags = ['すべて', 'ライブ', 'グッズ', 'チケット', 'ボイス', '壁紙', 'マガジン', 'その他'].map(
  (label, value) => ({ value, label, disabled: value === 3 }),
)

function Menu() {
  return (
    <>
      <MenuHeader>メニュー</MenuHeader>
      <MenuProfile
        avatarUrl={picture(40, 40, 330)}
        text={'ひかり\n@hikari'}
        divider
        sx={{ bgcolor: 'icon.line' }}
      />
      <MenuListItem icon={<Icons.OwnedItems />} title="コレクション" href="#Menus" />
      <MenuListItem icon={<Icons.Wallet />} title="お支払い方法" subTitle="カード末尾 4242" />
      <MenuListItem
        icon={<Icons.Notice />}
        title="お知らせ"
        secondaryAction={<Switch defaultChecked slotProps={{ input: { 'aria-label': 'お知らせ' } }} />}
      />
      <MenuListItem title="ログアウト" disabled />
    </>
  )
}

export default function MenusSection() {
  const [open, setOpen] = useState(false)
  const [tag, setTag] = useState(0)

  return (
    <>
      <Specimen name="MenuHeader, MenuProfile, MenuListItem" sx={{ display: 'block', p: 0 }}>
        <Menu />
      </Specimen>
      <Specimen name="MenuDrawer, TextLink">
        <Button variant="outlined" onClick={() => setOpen(true)}>
          メニューを開く
        </Button>
        <MenuDrawer open={open} onClose={() => setOpen(false)}>
          <Menu />
        </MenuDrawer>
        <TextLink href="#Menus">利用規約を読む</TextLink>
      </Specimen>
      <Specimen name="ScrollTag" wide sx={{ display: 'block' }}>
        <ScrollTag tags={tags} value={tag} onClick={setTag} />
      </Specimen>
    </>
  )
}
