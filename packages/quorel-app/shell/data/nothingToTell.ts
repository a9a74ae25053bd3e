/** Why a press has nothing to show for itself, though it was no success: messages and crash reports pass it over. */
export class NothingToTell extends Error {}

/** The user was asked whether to pay once more, and said no. */
export const notPaidAgain = new NothingToTell()
