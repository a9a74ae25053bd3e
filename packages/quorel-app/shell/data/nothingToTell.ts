/** Why a press has nothing to show for itself, though it was no success: messages and crash reports pass it over. */
export class NothingToTell extends Error {}

/** It was a success, though its page had been left by then. */
export class LateSuccess extends NothingToTell {}
