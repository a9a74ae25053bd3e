// Stands for the provider that a browser wallet puts into every page.
{
  const post = async (path, call) => {
    const response = await fetch(path, { method: 'POST', body: JSON.stringify(call) })
    return response.json()
  }
  window.ethereum = {
    isMetaMask: true,
    async request(call) {
      const { result, error } =
        (await post('/local/browserWallet/request', call)) ?? (await post('/local/chain', call))
      if (error) throw Object.assign(new Error(error.message), error)
      return result
    },
  }
}
