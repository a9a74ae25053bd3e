import { type LocalService, readBody, sendPage } from '../service.ts'
import { expirePayment, settlePayment } from './resolvers/payments.ts'
import type { Store } from './store.ts'

const statusTexts = {
  waiting_payment: 'お支払いをお待ちしています',
  completed: 'お支払いが完了しました',
  failed: '支払い期限が過ぎました',
}

const buttons = `<form method="post">
  <button name="outcome" value="pay">支払う</button>
  <button name="outcome" value="expire">期限切れにする</button>
</form>`

/** Stands for the page of the payment provider, and for the till of the convenience store. */
export const voucherService = (store: Store): LocalService => ({
  async handle(request, response) {
    const id = decodeURIComponent(new URL(request.url ?? '', 'http://local').pathname.split('/')[3] ?? '')
    const outcome = new URLSearchParams(String(await readBody(request))).get('outcome')
    if (outcome === 'pay') settlePayment(id, store)
    if (outcome === 'expire') expirePayment(id, store)
    const status = store.get('PendingPurchaseItem', id)?.status
    const text = status ? statusTexts[status] : '払込票が見つかりません'
    sendPage(
      response,
      'コンビニ払込票',
      `<p>${text}</p>${status === 'waiting_payment' ? buttons : ''}`,
      status ? 200 : 404,
    )
  },
})
