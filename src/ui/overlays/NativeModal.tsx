import { type KeyboardEvent, type ReactNode, useEffect, useState } from "react";
import { useAdobeAnalytics } from "#analytics/useAdobeAnalytics";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { dialogPlugin } from "#native/dialogPlugin";
import { LabeledTextField } from "../fields/LabeledTextField";
import { AlertModal, type AlertModalProps } from "./AlertModal";
import { DIALOG_BUTTON } from "./dialogButton";
import type { ModalButton } from "./ModalButtonList";
import { type NativeModalResponse, type NativeModalType, useNativeDialog } from "./useNativeDialog";

type TextButton = ModalButton & { label: string };

export interface NativeModalProps extends Omit<AlertModalProps, "title" | "message" | "buttons" | "onButtonPress"> {
  /** Always set the type. Without it, the device's dialog has one button, but the dialog in the page has two. */
  type?: NativeModalType;
  title?: string;
  message?: string;
  /** Buttons that replace "OK" and "Cancel". Null hides a button. */
  buttons?: { ok?: TextButton | null; cancel?: TextButton | null };
  /** Rendered below the message. The device's native dialog can't show it. */
  children?: ReactNode;
  onButtonPress?: (...response: NativeModalResponse) => void;
}

/**
 * Dialog that informs the guest or asks a question. Uses the device's native dialog if there is one, or else a dialog
 * in the page. The caller must close it.
 */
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
  const { trackModalView } = useAdobeAnalytics();
  const [prompt, setPrompt] = useState("");
  const [maskedPrompt, setMaskedPrompt] = useState("");

  const { ok, cancel } = {
    ok: { label: formatMessage(appMessages.ok) },
    cancel: { label: formatMessage(appMessages.cancel) },
    ...buttons,
  };
  const shownButtons = [ok, type === "ALERT" ? null : cancel].filter((button) => !!button);
  const labels = shownButtons.map(({ label }) => label);
  const isNative = useNativeDialog({ type, isOpen, title, message, labels, onButtonPress });

  // biome-ignore lint/correctness/useExhaustiveDependencies: report one view to analytics each time the dialog opens
  useEffect(() => {
    if (!isOpen) return;
    const modalTexts = { modalTitle: title, modalMessage: message };
    trackModalView(title || message || "NativeModal", type ?? "ALERT", window.location.pathname, modalTexts);
  }, [isOpen]);

  if (isNative) return null;

  const handleButtonClick = (code: number) => {
    setMaskedPrompt("");
    if (type === "PROMPT") return onButtonPress?.(code, { value: prompt });
    if (type !== "PASSWORD") return onButtonPress?.(code);
    // If the guest cancels in the phone app, report neither the button nor the password. In a browser, `onButtonPress`
    // gets both, so it must check the button before it uses the password.
    if (dialogPlugin.isAvailable() && code !== DIALOG_BUTTON.FIRST) return onButtonPress?.(DIALOG_BUTTON.NONE);
    onButtonPress?.(code, { value: maskedPrompt });
  };
  const field = {
    "data-autofocus": true,
    "aria-label": message,
    onKeyDown: (event: KeyboardEvent) => {
      if (event.key !== "Enter") return;
      // When the dialog closes, focus returns to the button that opened it. Without `preventDefault`, the same key
      // press would click that button.
      event.preventDefault();
      handleButtonClick(DIALOG_BUTTON.FIRST);
    },
  };
  return (
    <AlertModal
      {...rest}
      isOpen={isOpen}
      title={title}
      message={message}
      buttons={shownButtons}
      onButtonPress={handleButtonClick}
    >
      {children}
      {type === "PROMPT" && (
        <LabeledTextField
          {...field}
          name="prompt"
          title="prompt"
          value={prompt}
          onChange={(event) => setPrompt(event.target.value)}
        />
      )}
      {type === "PASSWORD" && (
        <LabeledTextField
          {...field}
          type="password"
          name="maskedPrompt"
          title="maskedPrompt"
          autoComplete="current-password"
          value={maskedPrompt}
          onChange={(event) => setMaskedPrompt(event.target.value)}
        />
      )}
    </AlertModal>
  );
}
