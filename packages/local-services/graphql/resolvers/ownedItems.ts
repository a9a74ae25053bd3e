import { failure, words } from '../failures.ts'
import { addPrintCode, printOf } from '../prints.ts'
import { day } from '../seeds/make.ts'
import type { Context, Resolvers } from '../types.ts'
import { holding, serialsOf } from './holdings.ts'
import { missing, requireUser } from './shared.ts'
import { openOffersOf, openRequestsFor } from './trades.ts'

function heldItem(id: string, context: Context) {
  const item = holding(context.store, id, requireUser(context).id)?.item
  if (!item) throw missing('Item')
  return item
}

function profileItem(id: string | null, type: 'avatar' | 'wallpaper', context: Context) {
  if (!id) return null
  const item = heldItem(id, context)
  if (item.type !== type) {
    throw failure(`The item is no ${type}.`, {
      errorCode: 'INVALID_ITEM_TYPE',
      userMessage: words('このアイテムは設定できません。', 'This item cannot be set.'),
    })
  }
  if (openOffersOf(id, context).length) {
    throw failure('The item is on offer in a trade.', {
      errorCode: 'ITEM_IN_TRADE',
      userMessage: words(
        'トレード取引中のアイテムは、設定できません。',
        'An item that is being traded cannot be set.',
      ),
    })
  }
  return item
}

export const ownedItems: Resolvers = {
  Mutation: {
    updateCustomProfile(_, { inputs }, context) {
      const user = requireUser(context)
      const { avatarItemId, wallpaperItemId } = inputs ?? {}
      user.customProfile = {
        ...user.customProfile,
        ...(avatarItemId !== undefined && { avatarItem: profileItem(avatarItemId, 'avatar', context) }),
        ...(wallpaperItemId !== undefined && {
          wallpaperItem: profileItem(wallpaperItemId, 'wallpaper', context),
        }),
      }
      return user
    },
    protectUserItem(_, { inputs: { id, isUserProtected } }, context) {
      const { store, viewer } = context
      const mark = `protect ${viewer.id} ${heldItem(id, context).id}`
      if (isUserProtected) {
        store.marks.add(mark)
        for (const trade of [...openOffersOf(id, context), ...openRequestsFor(id, context)])
          trade.status = 'dropped'
      } else store.marks.delete(mark)
      return holding(store, id, viewer.id)
    },
    generateWallpaperPrintQrcode(_, { inputs: { itemId, serialId } }, context) {
      const item = heldItem(itemId, context)
      const serial = serialsOf(context.store, itemId, context.viewer.id).find(({ id }) => id === serialId)
      if (!serial) throw missing('Serial')
      if (!item.metadata?.wallpaper?.isPrintEnabled) {
        throw failure('The item is not for printing.', {
          errorCode: 'PRINT_NOT_ENABLED',
          userMessage: words('このアイテムはプリントできません', 'This item cannot be printed.'),
        })
      }
      if (printOf(serial)) {
        throw failure('The serial has its code.', {
          errorCode: 'ALREADY_PRINTED',
          userMessage: words('QRコードは取得済みです', 'You already have the QR code.'),
        })
      }
      return addPrintCode(serial, Date.now() + 7 * day)
    },
  },
}
