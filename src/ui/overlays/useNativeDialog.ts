import { useEffect, useRef } from "react";
import { dialogPlugin } from "#native/dialogPlugin";
import { DIALOG_BUTTON } from "./dialogButton";

export type NativeModalType = "ALERT" | "CONFIRM" | "PROMPT" | "PASSWORD";

/** Code of `DIALOG_BUTTON`, and what the guest typed. The phone's own alert passes no code. */
export type NativeModalResponse = [code?: number, result?: { value: string }];

interface NativeDialogOptions {
  type?: NativeModalType;
  isOpen: boolean;
  title?: string;
  message?: string;
  /** What the two buttons say. */
  labels: (string | undefined)[];
  onButtonPress?: (...response: NativeModalResponse) => void;
}

async function showNativeDialog({ type, title, message, labels }: NativeDialogOptions): Promise<NativeModalResponse> {
  const [okButtonTitle, cancelButtonTitle] = labels;
  const question = { title, message, okButtonTitle, cancelButtonTitle };
  if (type === "CONFIRM") {
    const { value } = await dialogPlugin.confirm(question);
    return [value ? DIALOG_BUTTON.FIRST : DIALOG_BUTTON.SECOND];
  }
  if (type === "PROMPT") {
    const { value, cancelled } = await dialogPlugin.prompt({ ...question, inputPlaceholder: "Enter value" });
    return [cancelled ? DIALOG_BUTTON.SECOND : DIALOG_BUTTON.FIRST, { value }];
  }
  await dialogPlugin.alert({ title, message, buttonTitle: okButtonTitle });
  return [];
}

/** Asks in the phone's own dialog, once for each opening. False where the page has to ask. */
export function useNativeDialog(question: NativeDialogOptions) {
  const { type, isOpen } = question;
  // The phone's own prompt would show the password.
  const isNative = dialogPlugin.isAvailable() && type !== "PASSWORD";
  const latestQuestion = useRef(question);
  latestQuestion.current = question;

  useEffect(() => {
    if (!isOpen || !isNative) return;
    let isStillOpen = true;
    // Whoever asked may have gone while the phone's dialog was open.
    void showNativeDialog(latestQuestion.current).then(
      (response) => isStillOpen && latestQuestion.current.onButtonPress?.(...response),
    );
    return () => {
      isStillOpen = false;
    };
  }, [isOpen, isNative]);
  return isNative;
}
