import { type ComponentType, useMemo, useRef, useState } from "react";
import { SimpleNativeModal, type SimpleNativeModalProps } from "./SimpleNativeModal";

type Dialog = Required<
  Pick<SimpleNativeModalProps, "buttons" | "isOpen" | "message" | "onButtonPress" | "title" | "type">
>;

const closed: Dialog = { buttons: [], isOpen: false, message: "", onButtonPress: () => {}, title: "", type: "CONFIRM" };

/** How a screen drives the one dialog that it shares with the pieces in it. */
export interface NativeModalController {
  initializeWith(dialog: Partial<Dialog>): void;
  setProp(dialog: Partial<Dialog>): void;
  setOpen(isOpen: boolean): void;
  getProp(): Dialog;
  getProp<Name extends keyof Dialog>(name: Name): Dialog[Name];
}

/** Gives a screen a dialog, and `nativeModal` to open it with. */
export function withNativeModal<Props extends { nativeModal: NativeModalController }>(Component: ComponentType<Props>) {
  const WithNativeModal = (props: Omit<Props, "nativeModal">) => {
    const latest = useRef(closed);
    const [dialog, setDialog] = useState(closed);
    const nativeModal = useMemo(() => {
      const merge = (change: Partial<Dialog>) => {
        latest.current = { ...latest.current, ...change };
        setDialog(latest.current);
      };
      return {
        initializeWith: merge,
        setProp: merge,
        setOpen: (isOpen: boolean) => merge({ isOpen }),
        getProp: (name?: keyof Dialog) => (name ? latest.current[name] : latest.current),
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
