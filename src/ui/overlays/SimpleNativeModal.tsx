import { AlertModal, type AlertModalProps } from "./AlertModal";
import type { ModalButton } from "./ModalButtonList";
import { type NativeModalResponse, type NativeModalType, useNativeDialog } from "./useNativeDialog";

export interface SimpleNativeModalProps extends Omit<AlertModalProps, "title" | "message" | "onButtonPress"> {
  type?: NativeModalType;
  title?: string;
  message?: string;
  buttons: readonly (ModalButton & { label: string })[];
  onButtonPress?: (...response: NativeModalResponse) => void;
}

/** Like `NativeModal`, but without default buttons. */
export function SimpleNativeModal({ type, ...props }: SimpleNativeModalProps) {
  const labels = props.buttons.map(({ label }) => label);
  const isNative = useNativeDialog({ ...props, type, labels });
  return isNative ? null : <AlertModal {...props} />;
}
