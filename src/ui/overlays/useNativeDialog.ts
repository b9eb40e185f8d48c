import { useEffect, useRef } from "react";
import { dialogPlugin } from "#native/dialogPlugin";
import { DIALOG_BUTTON } from "./dialogButton";

/** "PROMPT" is a dialog with a text field, and "PASSWORD" a dialog with a password field. */
export type NativeModalType = "ALERT" | "CONFIRM" | "PROMPT" | "PASSWORD";

/** Code from `DIALOG_BUTTON`, and the text that the guest typed. The device's native alert returns no code. */
export type NativeModalResponse = [code?: number, result?: { value: string }];

interface NativeDialogOptions {
  type?: NativeModalType;
  isOpen: boolean;
  title?: string;
  message?: string;
  /** Labels of the two buttons. */
  labels: (string | undefined)[];
  onButtonPress?: (...response: NativeModalResponse) => void;
}

async function showNativeDialog({ type, title, message, labels }: NativeDialogOptions): Promise<NativeModalResponse> {
  const [okButtonTitle, cancelButtonTitle] = labels;
  const options = { title, message, okButtonTitle, cancelButtonTitle };
  if (type === "CONFIRM") {
    const { value } = await dialogPlugin.confirm(options);
    return [value ? DIALOG_BUTTON.FIRST : DIALOG_BUTTON.SECOND];
  }
  if (type === "PROMPT") {
    const { value, cancelled } = await dialogPlugin.prompt({ ...options, inputPlaceholder: "Enter value" });
    return [cancelled ? DIALOG_BUTTON.SECOND : DIALOG_BUTTON.FIRST, { value }];
  }
  await dialogPlugin.alert({ title, message, buttonTitle: okButtonTitle });
  return [];
}

/**
 * Functions that show the unanswered dialogs, by the order in which they were opened. While an iPhone shows a dialog, it
 * ignores all others, and their calls never resolve.
 */
const unansweredDialogs = new Map<number, () => void>();
let lastDialogId = 0;

/** Shows the dialogs again that an iPhone may have ignored because this one was open. */
function showDialogsOpenedAfter(closedId: number) {
  for (const [id, show] of [...unansweredDialogs]) if (id > closedId) show();
}

/**
 * Opens the device's native dialog when `isOpen` becomes true. Returns false if the page has to show its own dialog.
 */
export function useNativeDialog(options: NativeDialogOptions) {
  const { type, isOpen } = options;
  // The native prompt would show the password as plain text.
  const isNative = dialogPlugin.isAvailable() && type !== "PASSWORD";
  const latestOptions = useRef(options);
  latestOptions.current = options;

  useEffect(() => {
    if (!isOpen || !isNative) return;
    lastDialogId += 1;
    const id = lastDialogId;
    const show = async () => {
      const response = await showNativeDialog(latestOptions.current);
      // Ignore the guest's response if the caller has since closed the dialog or unmounted.
      if (unansweredDialogs.delete(id)) latestOptions.current.onButtonPress?.(...response);
      showDialogsOpenedAfter(id);
    };
    unansweredDialogs.set(id, show);
    void show();
    return () => {
      unansweredDialogs.delete(id);
    };
  }, [isOpen, isNative]);
  return isNative;
}
