/** Codes that dialogs pass to `onButtonPress`. `NONE` means that the guest closed the dialog without choosing. */
export const DIALOG_BUTTON = { NONE: 0, FIRST: 1, SECOND: 2 } as const;
