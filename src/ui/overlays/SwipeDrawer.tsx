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
  /** Whether to render the drawer before it first opens. */
  isReady?: boolean;
  onCloseHandler: () => void;
  /** Name of the drawer for screen readers. */
  drawerTitle?: string;
  padding?: string;
  className?: string;
  children: ReactNode;
}

/** Drawer with a close button. The guest can also close it with a swipe. */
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
  const { panelHandlers, scrollAreaRef } = useSwipeToClose(anchor, onCloseHandler);
  return (
    <Drawer
      anchor={anchor}
      isOpen={isOpen}
      isReady={isReady}
      onRequestClose={onCloseHandler}
      label={drawerTitle}
      panel={panelHandlers}
      className={className}
    >
      <Header>
        <CloseButton label={formatMessage(appMessages.close)} data-autofocus onClick={onCloseHandler} />
      </Header>
      <FocusableScrollArea ref={scrollAreaRef}>
        <div style={{ padding }}>{children}</div>
      </FocusableScrollArea>
    </Drawer>
  );
}

const Header = styled.div({ display: "flex", flex: "none", justifyContent: "flex-end", padding: "4px 8px 0" });
