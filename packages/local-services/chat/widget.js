// Stands in for the support chat: "show" opens a panel that names the visitor.
;(() => {
  const waiting = window.Intercom?.q ?? []
  const panel = document.createElement('dialog')
  panel.setAttribute('aria-label', 'Support chat')
  panel.style.cssText =
    'margin:auto 16px 16px auto;width:280px;padding:20px;border:0;border-radius:16px;font:14px/1.6 sans-serif;overflow-wrap:anywhere'
  const text = document.createElement('p')
  text.style.whiteSpace = 'pre-line'
  const close = document.createElement('button')
  close.textContent = '閉じる / Close'
  close.onclick = () => panel.close()
  panel.append(text, close)
  document.body.append(panel)

  let name = ''
  const calls = {
    update(user) {
      name = user?.name ?? name
    },
    show() {
      text.textContent = `お問い合わせ / Support chat${name && ` (${name})`}`
      panel.showModal()
    },
    showNewMessage(message) {
      text.textContent = message
      panel.showModal()
    },
  }
  window.Intercom = (call, value) => calls[call]?.(value)
  for (const [call, value] of waiting) window.Intercom(call, value)
})()
