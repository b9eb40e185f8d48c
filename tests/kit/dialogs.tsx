import { type ReactNode, useState } from "react";
import { Button } from "#ui/buttons/Button";
import { LoadingOverlay } from "#ui/layout/LoadingOverlay";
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
import { Piece, words } from "./Piece";

function Opener({ label, children }: { label: string; children: (isOpen: boolean, close: () => void) => ReactNode }) {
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

const question = {
  title: "Cancel your dinner?",
  message: "Your table at half past seven will be given to other guests.",
};

const buttons = [{ label: "Remove" }, { label: "Keep it" }];

export const Dialogs = () => (
  <>
    <Piece of="overlays/NativeModal">
      {(["ALERT", "CONFIRM", "PROMPT", "PASSWORD"] as const).map((type) => (
        <Opener key={type} label={type}>
          {(isOpen, close) => <NativeModal type={type} isOpen={isOpen} {...question} onButtonPress={close} />}
        </Opener>
      ))}
    </Piece>
    <Piece of="overlays/RedirectModal">
      <Opener label="To the sign-in">{(isOpen, close) => isOpen && <RedirectModal onCancel={close} />}</Opener>
    </Piece>
    <Piece of="overlays/AlertModal, overlays/ResponsiveModal">
      <Opener label="With buttons">
        {(isOpen, close) => <AlertModal isOpen={isOpen} {...question} buttons={buttons} onButtonPress={close} />}
      </Opener>
      <Opener label="With any content">
        {(isOpen, close) => (
          <ResponsiveModal isOpen={isOpen} onButtonPress={close} contentLabel="A note">
            <Body1>{words.repeat(3)}</Body1>
          </ResponsiveModal>
        )}
      </Opener>
    </Piece>
    <Piece of="overlays/FullScreenDialog">
      <Opener label="To read">
        {(isOpen, close) => (
          <FullScreenDialog open={isOpen} onClose={close} label="Terms">
            <Body1>{words.repeat(40)}</Body1>
          </FullScreenDialog>
        )}
      </Opener>
    </Piece>
    <Piece of="overlays/BottomDrawer">
      <Opener label="Options">
        {(isOpen, close) => (
          <BottomDrawer isOpen={isOpen} onCloseHandler={close} drawerTitle="Filter">
            <Body1>{words.repeat(4)}</Body1>
          </BottomDrawer>
        )}
      </Opener>
    </Piece>
    <Piece of="overlays/DrawerModal">
      {Object.values(DRAWER_ANCHORS).map((position) => (
        <Opener key={position} label={`from ${position}`}>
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
              <Body1>{words.repeat(3)}</Body1>
            </DrawerModal>
          )}
        </Opener>
      ))}
    </Piece>
    <Piece of="overlays/TopDrawer, overlays/BottomSheetModal">
      <Opener label="From the top">
        {(isOpen, close) => (
          <TopDrawer isOpen={isOpen} onCloseHandler={close} drawerTitle="Buy">
            <Body1>{words.repeat(4)}</Body1>
          </TopDrawer>
        )}
      </Opener>
      <Opener label="Help">
        {(isOpen, close) => (
          <BottomSheetModal isOpen={isOpen} closeHandler={close}>
            <Body1>{words.repeat(4)}</Body1>
          </BottomSheetModal>
        )}
      </Opener>
    </Piece>
    <Piece of="layout/LoadingOverlay">
      <Opener label="Busy">
        {(isOpen, close) => {
          if (isOpen) setTimeout(close, 1500);
          return <LoadingOverlay display={isOpen} />;
        }}
      </Opener>
    </Piece>
  </>
);
