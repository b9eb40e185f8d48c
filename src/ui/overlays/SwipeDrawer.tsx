import styled from "@emotion/styled";
import { type ReactNode, type TouchEvent, useRef } from "react";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { FocusableScrollArea } from "../layout/scrollAreas";
import { CloseButton } from "./CloseButton";
import { Drawer } from "./Drawer";

export interface SwipeDrawerProps {
  isOpen: boolean;
  onCloseHandler: () => void;
  /** For screen readers. */
  drawerTitle?: string;
  /** Around the content. */
  padding?: string;
  className?: string;
  children: ReactNode;
}

const Header = styled.div({ display: "flex", flex: "none", justifyContent: "flex-end", padding: "4px 8px 0" });

/** A drawer with a close button, which can also be swiped back over the edge that it came from. */
export function SwipeDrawer({
  anchor,
  isOpen,
  onCloseHandler,
  drawerTitle = "",
  padding = "20px",
  className,
  children,
}: SwipeDrawerProps & { anchor: "top" | "bottom" }) {
  const { formatMessage } = useIntl();
  const scrolling = useRef<HTMLDivElement>(null);
  const start = useRef<number>(null);
  const outward = anchor === "bottom" ? 1 : -1;

  /** How far the finger has moved the panel outward. */
  const distanceOf = ({ touches, changedTouches }: TouchEvent) => {
    const { clientY } = touches[0] ?? changedTouches[0] ?? { clientY: 0 };
    return start.current === null ? 0 : Math.max((clientY - start.current) * outward, 0);
  };
  // Content that can still scroll that way scrolls first.
  const isAtItsEnd = () => {
    const { scrollTop = 0, scrollHeight = 0, clientHeight = 0 } = scrolling.current ?? {};
    return anchor === "bottom" ? scrollTop <= 0 : scrollTop + clientHeight >= scrollHeight - 1;
  };
  const letGo = ({ currentTarget: { style } }: TouchEvent<HTMLDivElement>) => {
    style.transition = "";
    style.transform = "";
    start.current = null;
  };
  const panel = {
    onTouchStart(event: TouchEvent) {
      const isOnContent = scrolling.current?.contains(event.target as Node);
      start.current = !isOnContent || isAtItsEnd() ? (event.touches[0]?.clientY ?? null) : null;
    },
    onTouchMove(event: TouchEvent<HTMLDivElement>) {
      const { style } = event.currentTarget;
      style.transition = "none";
      style.transform = `translateY(${distanceOf(event) * outward}px)`;
    },
    onTouchEnd(event: TouchEvent<HTMLDivElement>) {
      const distance = distanceOf(event);
      letGo(event);
      if (distance > Math.min(event.currentTarget.offsetHeight / 3, 120)) onCloseHandler();
    },
    onTouchCancel: letGo,
  };
  return (
    <Drawer
      anchor={anchor}
      isOpen={isOpen}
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
