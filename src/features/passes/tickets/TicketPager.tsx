import styled from "@emotion/styled";
import { Children, type ReactNode, useEffect, useRef, useState } from "react";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { useIntl } from "#brand/useIntl";
import { DotPagination } from "#ui/navigation/DotPagination";
import { ScreenReaderOnly } from "#ui/text/Typography";
import { PassCarousel } from "../PassCarousel";

/** Carousel with the tickets of a party, one for each guest. */
export function TicketPager({ children }: { children: ReactNode }) {
  const { formatMessage } = useIntl();
  const [selectedIndex, setSelectedIndex] = useState(0);
  const total = Children.count(children);
  // There may be fewer tickets after a reload.
  const currentIndex = Math.min(selectedIndex, total - 1);
  const announcement = useRef<HTMLElement>(null);
  const text = formatMessage(appMessages.currentTicket, { current: currentIndex + 1, total });

  // biome-ignore lint/correctness/useExhaustiveDependencies: a screen reader reads out each ticket when it appears
  useEffect(() => {
    announcement.current?.focus({ preventScroll: true });
  }, [currentIndex]);

  return (
    <Rows>
      <ScreenReaderOnly ref={announcement} tabIndex={-1}>
        {text}
      </ScreenReaderOnly>
      <PassCarousel index={currentIndex} onChange={setSelectedIndex} label={text}>
        {children}
      </PassCarousel>
      <Dots>
        <DotPagination count={total} page={currentIndex + 1} onChange={(page) => setSelectedIndex(page - 1)} />
      </Dots>
    </Rows>
  );
}

const Rows = styled.div({
  display: "grid",
  gridTemplateColumns: "minmax(0, 1fr)",
  gridTemplateRows: "minmax(0, 1fr) auto",
  gap: "0.5rem",
  width: "100%",
  maxWidth: "32rem",
  minHeight: 0,
  paddingBottom: "1rem",
});

/** The background makes the dots easier to see on the picture. */
const Dots = styled.div({
  justifySelf: "center",
  padding: "0.5rem 0.75rem",
  borderRadius: "1rem",
  background: brandTheme.white,
});
