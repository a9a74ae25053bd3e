import { type Address, parseAbi } from 'viem'

export const itemRegistererAbi = parseAbi([
  'struct ItemVoucher { string artistId; string itemId; string tokenURI; bytes signatureByCreator; }',
  'constructor(address forwarder)',
  'event Initialized(uint8 version)',
  'event OwnershipTransferred(address indexed previousOwner, address indexed newOwner)',
  'event Paused(address account)',
  'event Unpaused(address account)',
  'function getChainID() view returns (uint256)',
  'function getTokenURI(address invoker, string itemId) view returns (string)',
  'function initialize()',
  'function isRegisteredCreator() view returns (bool)',
  'function isTrustedForwarder(address forwarder) view returns (bool)',
  'function itemVouchers(string) view returns (string artistId, string itemId, string tokenURI, bytes signatureByCreator)',
  'function owner() view returns (address)',
  'function pause()',
  'function paused() view returns (bool)',
  'function registerCreatorAddress(string artistId, address creatorAddress)',
  'function registerItemVoucherByCreator(ItemVoucher voucher) returns (address)',
  'function renounceOwnership()',
  'function transferOwnership(address newOwner)',
  'function unpause()',
])

export const minimalForwarderAbi = parseAbi([
  'struct ForwardRequest { address from; address to; uint256 value; uint256 gas; uint256 nonce; bytes data; }',
  'constructor()',
  'function execute(ForwardRequest req, bytes signature) payable returns (bool, bytes)',
  'function getNonce(address from) view returns (uint256)',
  'function verify(ForwardRequest req, bytes signature) view returns (bool)',
])

export const eip712Domain = [
  { name: 'name', type: 'string' },
  { name: 'version', type: 'string' },
  { name: 'chainId', type: 'uint256' },
  { name: 'verifyingContract', type: 'address' },
] as const

/** What a wallet signs for the forwarder, but for the request itself, which is added as `message`. */
export const buildForwardRequestTypedData = (chainId: number, verifyingContract: Address) =>
  ({
    types: {
      EIP712Domain: eip712Domain,
      ForwardRequest: [
        { name: 'from', type: 'address' },
        { name: 'to', type: 'address' },
        { name: 'value', type: 'uint256' },
        { name: 'gas', type: 'uint256' },
        { name: 'nonce', type: 'uint256' },
        { name: 'data', type: 'bytes' },
      ],
    },
    domain: { name: 'MinimalForwarder', version: '0.0.1', chainId, verifyingContract },
    primaryType: 'ForwardRequest',
  }) as const
