import styled from "@emotion/styled";
import { Children, type ReactNode, useState } from "react";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { useIntl } from "#brand/useIntl";
import { Button } from "#ui/buttons/Button";
import { FlipIcon } from "#ui/icons/FlipIcon";
import { DotPagination } from "#ui/navigation/DotPagination";
import { PassCarousel } from "../PassCarousel";
import { useCardFlip } from "./CardFlipContext";

interface Props {
  /** Index of the pass that is shown first. */
  first: number;
  children: ReactNode;
}

/** Carousel with the boarding passes of a party. */
export function SwipeablePasses({ first, children }: Props) {
  const { formatMessage } = useIntl();
  const { isFlipped, toggleFlipped } = useCardFlip();
  const [selectedIndex = first, setSelectedIndex] = useState<number>();
  const count = Children.count(children);
  // There may be fewer passes after a reload.
  const index = Math.max(0, Math.min(selectedIndex, count - 1));
  return (
    <Block>
      <Controls>
        {isFlipped && (
          <ViewFrontButton
            kind="icon"
            type="button"
            aria-label={formatMessage(appMessages.viewFront)}
            onClick={toggleFlipped}
          >
            <FlipIcon width="40" height="40" />
          </ViewFrontButton>
        )}
        <DotPagination count={count} page={index + 1} onChange={(page) => setSelectedIndex(page - 1)} />
      </Controls>
      <PassCarousel index={index} onChange={setSelectedIndex} label={formatMessage(appMessages.boardingPass)}>
        {children}
      </PassCarousel>
    </Block>
  );
}

const Block = styled.div({
  boxSizing: "border-box",
  display: "grid",
  gridTemplateColumns: "minmax(0, 1fr)",
  gridTemplateRows: "3rem minmax(0, 1fr)",
  width: "100%",
  maxWidth: "32rem",
  height: "100%",
  margin: "0 auto",
  paddingBottom: "1.5rem",
});

const Controls = styled.div({ position: "relative", display: "grid", alignItems: "center", justifyContent: "center" });

const ViewFrontButton = styled(Button)({
  position: "absolute",
  top: "0.25rem",
  left: "1.5rem",
  color: brandTheme.primary,
  lineHeight: 0,
});
