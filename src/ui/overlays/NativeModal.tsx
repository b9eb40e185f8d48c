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
  type?: NativeModalType;
  title?: string;
  message?: string;
  /** Each replaces the "OK" or "Cancel" there would be; null leaves the button out. */
  buttons?: { ok?: TextButton | null; cancel?: TextButton | null };
  /** Stands under the message, in the page only. */
  children?: ReactNode;
  onButtonPress?: (...response: NativeModalResponse) => void;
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

  // biome-ignore lint/correctness/useExhaustiveDependencies: one view for each opening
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
    // On the phone a password that isn't sent is nobody's business.
    if (dialogPlugin.isAvailable() && code !== DIALOG_BUTTON.FIRST) return onButtonPress?.(DIALOG_BUTTON.NONE);
    onButtonPress?.(code, { value: maskedPrompt });
  };
  const field = {
    "data-autofocus": true,
    "aria-label": message,
    onKeyDown: (event: KeyboardEvent) => {
      if (event.key !== "Enter") return;
      // The key would go on to press the button that gets the focus back.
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
