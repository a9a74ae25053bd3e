import { type LocalService, readBody } from '../service.ts'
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

const page = (content: string) => `<!doctype html>
<html lang="ja"><meta charset="utf-8"><meta name="viewport" content="width=device-width, initial-scale=1">
<link rel="icon" href="data:,"><title>コンビニ払込票</title>
<style>
  body { max-width: 360px; margin: 48px auto; padding: 0 20px; font-family: sans-serif; text-align: center }
  button { display: block; width: 100%; margin-top: 16px; padding: 12px; font: inherit }
</style>
<h1>コンビニ払込票</h1>${content}</html>`

/** Stands for the page of the payment provider, and for the till of the convenience store. */
export const voucherService = (store: Store): LocalService => ({
  async handle(request, response) {
    const id = decodeURIComponent(new URL(request.url ?? '', 'http://local').pathname.split('/')[3] ?? '')
    const outcome = new URLSearchParams(String(await readBody(request))).get('outcome')
    if (outcome === 'pay') settlePayment(id, store)
    if (outcome === 'expire') expirePayment(id, store)
    const status = store.get('PendingPurchaseItem', id)?.status
    response.writeHead(status ? 200 : 404, { 'content-type': 'text/html; charset=utf-8' })
    const text = status ? statusTexts[status] : '払込票が見つかりません'
    response.end(page(`<p>${text}</p>${status === 'waiting_payment' ? buttons : ''}`))
  },
})
