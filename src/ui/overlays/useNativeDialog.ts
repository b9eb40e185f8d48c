import { useEffect, useRef } from "react";
import { dialogPlugin } from "#native/dialogPlugin";

export type NativeModalType = "ALERT" | "CONFIRM" | "PROMPT" | "PASSWORD";

/**
 * 1 for the first button, 2 for the second, 0 when the guest left without choosing; the phone's own alert gives no code.
 * `result` is what was typed.
 */
export type NativeModalResponse = [code?: number, result?: { value: string }];

interface NativeDialogOptions {
  type?: NativeModalType;
  isOpen: boolean;
  title?: string;
  message?: string;
  /** What the two buttons say. */
  labels: (string | undefined)[];
  onButtonPress?: (...answer: NativeModalResponse) => void;
}

async function showNativeDialog({ type, title, message, labels }: NativeDialogOptions): Promise<NativeModalResponse> {
  const [okButtonTitle, cancelButtonTitle] = labels;
  const question = { title, message, okButtonTitle, cancelButtonTitle };
  if (type === "CONFIRM") {
    const { value } = await dialogPlugin.confirm(question);
    return [value ? 1 : 2];
  }
  if (type === "PROMPT") {
    const { value, cancelled } = await dialogPlugin.prompt({ ...question, inputPlaceholder: "Enter value" });
    return [cancelled ? 2 : 1, { value }];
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
      (answer) => isStillOpen && latestQuestion.current.onButtonPress?.(...answer),
    );
    return () => {
      isStillOpen = false;
    };
  }, [isOpen, isNative]);
  return isNative;
}
