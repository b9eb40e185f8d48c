/*
 * Renders a gallery of overlays, each behind a button that opens it. DialogOpener holds the open
 * flag, and the example inside it is a function that receives this flag and a callback to clear
 * it. A click sets the flag, which then reaches the overlay as a prop or decides whether it is
 * mounted at all. The overlay's own handler, or a timer for the loading example, runs the callback
 * and sets the flag back. Each opener has its own state, so opening one example leaves the others
 * as they are.
 */
import { type ReactNode, useState } from "react";
import { Button } from "#ui/buttons/Button";
import { LoadingOverlay } from "#ui/loading/LoadingOverlay";
import { AlertModal } from "#ui/overlays/AlertModal";
import { BottomDrawer } from "#ui/overlays/BottomDrawer";
import { BottomSheetModal } from "#ui/overlays/BottomSheetModal";
import { DRAWER_ANCHORS } from "#ui/overlays/Drawer";
import { DrawerModal } from "#ui/overlays/DrawerModal";
import { FullScreenDialog } from "#ui/overlays/FullScreenDialog";
import { NativeModal } from "#ui/overlays/NativeModal";
import { RedirectModal } from "#ui/overlays/RedirectModal";
import { ResponsiveModal } from "#ui/overlays/ResponsiveModal";
import { TopDrawer } from "#ui/overlays/TopDrawer";
import { Body1 } from "#ui/text/Typography";
import { ComponentExample, SAMPLE_TEXT } from "./ComponentExample";

/**
 * Calls children on every render, closed or open, so an overlay that takes the flag as a prop
 * stays mounted and sees it change from true to false. RedirectModal is given no such prop, so its
 * example mounts it with isOpen && instead. The explicit space after the button is needed because
 * JSX drops whitespace that contains a line break, and neighbouring buttons would touch.
 */
function DialogOpener({
  label,
  children,
}: {
  label: string;
  /**
   * The close callback takes no parameters and ignores whatever an overlay passes to it, so the
   * same function fits onButtonPress, onCancel, onClose and closeHandler alike.
   */
  children: (isOpen: boolean, close: () => void) => ReactNode;
}) {
  const [isOpen, setIsOpen] = useState(false);
  return (
    <>
      <Button kind="TERTIARY_CTA" type="button" onClick={() => setIsOpen(true)}>
        {label}
      </Button>{" "}
      {children(isOpen, () => setIsOpen(false))}
    </>
  );
}

/**
 * Spread straight into NativeModal and AlertModal, so the keys have to stay equal to the prop
 * names title and message.
 */
const cancelQuestion = {
  title: "Cancel your dinner?",
  message: "Your table at half past seven will be given to other guests.",
};

/**
 * Entries carry a label and no handler of their own; the examples pass close as onButtonPress
 * beside them. The sticky button of DrawerModal differs, as it brings its own onClick.
 */
const buttons = [{ label: "Remove" }, { label: "Keep it" }];

/**
 * The drawer examples are mapped from DRAWER_ANCHORS, so an anchor added there gets its opener
 * without a change here. Only the "bottom" position sets titleAlign, to "left"; the others pass
 * undefined. The types and positions double as React keys and so must be unique within their
 * lists.
 */
export const Dialogs = () => (
  <>
    <ComponentExample of="overlays/NativeModal">
      {(["ALERT", "CONFIRM", "PROMPT", "PASSWORD"] as const).map((type) => (
        <DialogOpener key={type} label={type}>
          {(isOpen, close) => <NativeModal type={type} isOpen={isOpen} {...cancelQuestion} onButtonPress={close} />}
        </DialogOpener>
      ))}
    </ComponentExample>
    <ComponentExample of="overlays/RedirectModal">
      <DialogOpener label="To the sign-in">
        {(isOpen, close) => isOpen && <RedirectModal onCancel={close} />}
      </DialogOpener>
    </ComponentExample>
    <ComponentExample of="overlays/AlertModal, overlays/ResponsiveModal">
      <DialogOpener label="With buttons">
        {(isOpen, close) => <AlertModal isOpen={isOpen} {...cancelQuestion} buttons={buttons} onButtonPress={close} />}
      </DialogOpener>
      <DialogOpener label="With any content">
        {(isOpen, close) => (
          <ResponsiveModal isOpen={isOpen} onButtonPress={close} contentLabel="A note">
            <Body1>{SAMPLE_TEXT.repeat(3)}</Body1>
          </ResponsiveModal>
        )}
      </DialogOpener>
    </ComponentExample>
    <ComponentExample of="overlays/FullScreenDialog">
      <DialogOpener label="To read">
        {(isOpen, close) => (
          <FullScreenDialog open={isOpen} onClose={close} label="Terms">
            <Body1>{SAMPLE_TEXT.repeat(40)}</Body1>
          </FullScreenDialog>
        )}
      </DialogOpener>
    </ComponentExample>
    <ComponentExample of="overlays/BottomDrawer">
      <DialogOpener label="Options">
        {(isOpen, close) => (
          <BottomDrawer isOpen={isOpen} onCloseHandler={close} drawerTitle="Filter">
            <Body1>{SAMPLE_TEXT.repeat(4)}</Body1>
          </BottomDrawer>
        )}
      </DialogOpener>
    </ComponentExample>
    <ComponentExample of="overlays/DrawerModal">
      {Object.values(DRAWER_ANCHORS).map((position) => (
        <DialogOpener key={position} label={`from ${position}`}>
          {(isOpen, close) => (
            <DrawerModal
              open={isOpen}
              position={position}
              title="Terms and conditions"
              titleAlign={position === "bottom" ? "left" : undefined}
              message="Please review the terms below."
              buttons={buttons}
              stickyButton={{ label: "Continue", onClick: close }}
              onButtonPress={close}
            >
              <Body1>{SAMPLE_TEXT.repeat(3)}</Body1>
            </DrawerModal>
          )}
        </DialogOpener>
      ))}
    </ComponentExample>
    <ComponentExample of="overlays/TopDrawer, overlays/BottomSheetModal">
      <DialogOpener label="From the top">
        {(isOpen, close) => (
          <TopDrawer isOpen={isOpen} onCloseHandler={close} drawerTitle="Buy">
            <Body1>{SAMPLE_TEXT.repeat(4)}</Body1>
          </TopDrawer>
        )}
      </DialogOpener>
      <DialogOpener label="Help">
        {(isOpen, close) => (
          <BottomSheetModal isOpen={isOpen} closeHandler={close}>
            <Body1>{SAMPLE_TEXT.repeat(4)}</Body1>
          </BottomSheetModal>
        )}
      </DialogOpener>
    </ComponentExample>
    <ComponentExample of="loading/LoadingOverlay">
      <DialogOpener label="Busy">
        {(isOpen, close) => {
          // LoadingOverlay is given no close callback, so a timer clears the flag 1500 ms, or one
          // and a half seconds, after a render with isOpen true.
          if (isOpen) setTimeout(close, 1500);
          return <LoadingOverlay display={isOpen} />;
        }}
      </DialogOpener>
    </ComponentExample>
  </>
);
