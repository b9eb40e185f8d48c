import { type ComponentType, useMemo, useRef, useState } from "react";
import { SimpleNativeModal, type SimpleNativeModalProps } from "./SimpleNativeModal";

type NativeModalState = Required<
  Pick<SimpleNativeModalProps, "buttons" | "isOpen" | "message" | "onButtonPress" | "title" | "type">
>;

const CLOSED_DIALOG: NativeModalState = {
  buttons: [],
  isOpen: false,
  message: "",
  onButtonPress: () => {},
  title: "",
  type: "CONFIRM",
};

/** Controls the dialog that a screen shares with its child components. */
export interface NativeModalController {
  initializeWith(dialog: Partial<NativeModalState>): void;
  setProp(dialog: Partial<NativeModalState>): void;
  setOpen(isOpen: boolean): void;
  getProp(): NativeModalState;
  getProp<Name extends keyof NativeModalState>(name: Name): NativeModalState[Name];
}

/** Adds a dialog to a screen. The screen controls it with the `nativeModal` prop. */
export function withNativeModal<Props extends { nativeModal: NativeModalController }>(Component: ComponentType<Props>) {
  const WithNativeModal = (props: Omit<Props, "nativeModal">) => {
    const latestDialog = useRef(CLOSED_DIALOG);
    const [dialog, setDialog] = useState(CLOSED_DIALOG);
    const nativeModal = useMemo(() => {
      const updateDialog = (change: Partial<NativeModalState>) => {
        latestDialog.current = { ...latestDialog.current, ...change };
        setDialog(latestDialog.current);
      };
      return {
        initializeWith: updateDialog,
        setProp: updateDialog,
        setOpen: (isOpen: boolean) => updateDialog({ isOpen }),
        getProp: (name?: keyof NativeModalState) => (name ? latestDialog.current[name] : latestDialog.current),
      } as NativeModalController;
    }, []);
    return (
      <>
        <Component {...({ ...props, nativeModal } as Props)} />
        <SimpleNativeModal {...dialog} />
      </>
    );
  };
  WithNativeModal.displayName = `withNativeModal(${Component.displayName ?? "Component"})`;
  return WithNativeModal;
}
