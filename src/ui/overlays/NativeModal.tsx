import { type KeyboardEvent, type ReactNode, useEffect, useRef, useState } from "react";
import { useIntl } from "react-intl";
import { appMessages } from "#brand/messages/appMessages";
import type { MessageDescriptor } from "#brand/messages/types";
import { dialogPlugin } from "#native/dialogPlugin";
import { LabeledTextField } from "../forms/LabeledTextField";
import { AlertModal, type AlertModalProps } from "./AlertModal";
import type { ModalButton } from "./ModalButtonList";

export type NativeModalType = "ALERT" | "CONFIRM" | "PROMPT" | "PASSWORD";

type Answer = [code?: number, result?: { value: string }];

export interface NativeModalProps extends Omit<AlertModalProps, "title" | "message" | "buttons" | "onButtonPress"> {
  type?: NativeModalType;
  title?: string;
  message?: string;
  /** Each replaces the "OK" or "Cancel" there would be; null leaves the button out. */
  buttons?: { ok?: (ModalButton & { label: string }) | null; cancel?: (ModalButton & { label: string }) | null };
  /** Stands under the message, in the page only. */
  children?: ReactNode;
  /**
   * 1 for OK, 2 for cancel, 0 when the guest left without choosing; the phone's own alert gives no code. `result` is what
   * was typed.
   */
  onButtonPress?: (...answer: Answer) => void;
}

/** Tells or asks the guest something: in the phone's own dialog, or in the page. The caller closes it. */
export function NativeModal({
  type,
  isOpen,
  title,
  message,
  buttons,
  children,
  onButtonPress,
  ...rest
}: NativeModalProps) {
  const { formatMessage } = useIntl();
  const [prompt, setPrompt] = useState("");
  const [maskedPrompt, setMaskedPrompt] = useState("");

  const button = (message: MessageDescriptor) => ({ label: formatMessage(message) });
  const { ok, cancel } = { ok: button(appMessages.ok), cancel: button(appMessages.cancel), ...buttons };
  const shownButtons = [ok, type === "ALERT" ? null : cancel].filter((entry) => !!entry);

  // The phone's own prompt would show the password.
  const isNative = dialogPlugin.isAvailable() && type !== "PASSWORD";
  const ask = async (): Promise<Answer> => {
    const texts = { title, message };
    const [okButtonTitle, cancelButtonTitle] = shownButtons.map(({ label }) => label);
    const question = { ...texts, okButtonTitle, cancelButtonTitle };
    if (type === "CONFIRM") {
      const { value } = await dialogPlugin.confirm(question);
      return [value ? 1 : 2];
    }
    if (type === "PROMPT") {
      const { value, cancelled } = await dialogPlugin.prompt({ ...question, inputPlaceholder: "Enter value" });
      return [cancelled ? 2 : 1, { value }];
    }
    await dialogPlugin.alert({ ...texts, buttonTitle: okButtonTitle });
    return [];
  };
  const latest = useRef({ ask, onButtonPress });
  latest.current = { ask, onButtonPress };

  useEffect(() => {
    if (!isOpen || !isNative) return;
    let isCurrent = true;
    // Whoever asked may have gone while the phone's dialog was open.
    void latest.current.ask().then((answer) => isCurrent && latest.current.onButtonPress?.(...answer));
    return () => {
      isCurrent = false;
    };
  }, [isOpen, isNative]);

  if (isNative) return null;

  const press = (code: number) => {
    setMaskedPrompt("");
    if (type === "PROMPT") return onButtonPress?.(code, { value: prompt });
    if (type !== "PASSWORD") return onButtonPress?.(code);
    // On the phone a password that isn't sent is nobody's business.
    if (dialogPlugin.isAvailable() && code !== 1) return onButtonPress?.(0);
    onButtonPress?.(code, { value: maskedPrompt });
  };
  const pressOkOnEnter = (event: KeyboardEvent) => event.key === "Enter" && press(1);

  return (
    <AlertModal {...rest} isOpen={isOpen} title={title} message={message} buttons={shownButtons} onButtonPress={press}>
      {children}
      {type === "PROMPT" && (
        <LabeledTextField
          name="prompt"
          title="prompt"
          data-autofocus
          aria-label={message}
          value={prompt}
          onChange={(event) => setPrompt(event.target.value)}
          onKeyDown={pressOkOnEnter}
        />
      )}
      {type === "PASSWORD" && (
        <LabeledTextField
          type="password"
          name="maskedPrompt"
          title="maskedPrompt"
          data-autofocus
          aria-label={message}
          autoComplete="current-password"
          value={maskedPrompt}
          onChange={(event) => setMaskedPrompt(event.target.value)}
          onKeyDown={pressOkOnEnter}
        />
      )}
    </AlertModal>
  );
}
