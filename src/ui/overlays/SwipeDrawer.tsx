import styled from "@emotion/styled";
import type { ReactNode } from "react";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { FocusableScrollArea } from "../layout/scrollAreas";
import { CloseButton } from "./CloseButton";
import { Drawer } from "./Drawer";
import { useSwipeToClose } from "./useSwipeToClose";

export interface SwipeDrawerProps {
  isOpen: boolean;
  /** Draws it before it is first opened. */
  isReady?: boolean;
  onCloseHandler: () => void;
  /** For screen readers. */
  drawerTitle?: string;
  padding?: string;
  className?: string;
  children: ReactNode;
}

/** A drawer with a close button, which can also be swiped back over the edge that it came from. */
export function SwipeDrawer({
  anchor,
  isOpen,
  isReady,
  onCloseHandler,
  drawerTitle = "",
  padding = "20px",
  className,
  children,
}: SwipeDrawerProps & { anchor: "top" | "bottom" }) {
  const { formatMessage } = useIntl();
  const { panel, scrolling } = useSwipeToClose(anchor, onCloseHandler);
  return (
    <Drawer
      anchor={anchor}
      isOpen={isOpen}
      isReady={isReady}
      onRequestClose={onCloseHandler}
      label={drawerTitle}
      panel={panel}
      className={className}
    >
      <Header>
        <CloseButton label={formatMessage(appMessages.close)} data-autofocus onClick={onCloseHandler} />
      </Header>
      <FocusableScrollArea ref={scrolling}>
        <div style={{ padding }}>{children}</div>
      </FocusableScrollArea>
    </Drawer>
  );
}

const Header = styled.div({ display: "flex", flex: "none", justifyContent: "flex-end", padding: "4px 8px 0" });
