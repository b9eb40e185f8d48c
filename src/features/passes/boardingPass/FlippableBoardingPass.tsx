import styled from "@emotion/styled";
import { brandTheme } from "#brand/theme/brandTheme";
import { FLEET_CODE } from "#core/settings";
import type { BoardingPass } from "#state/types/account";
import { BoardingPassBackFace } from "./BoardingPassBackFace";
import { BoardingPassFrontFace } from "./BoardingPassFrontFace";
import { useCardFlip } from "./CardFlipContext";

interface Props {
  boardingPass: BoardingPass;
  /** Whether to use the fields and stamps of the brand LKQ. */
  altLayout?: boolean;
  fleetCode?: string;
  /** Whether the embarkation time is known. Midnight means that it isn't known yet. */
  hasValidEmbarkTime: boolean;
}

/**
 * Boarding pass for one guest. The front shows the details for pier staff. The back shows the booking and the terms.
 */
export function FlippableBoardingPass({
  boardingPass,
  altLayout = false,
  fleetCode = FLEET_CODE,
  hasValidEmbarkTime,
}: Props) {
  const { isFlipped } = useCardFlip();
  return (
    <Scene>
      <Face data-away={isFlipped ? "front" : undefined} inert={isFlipped}>
        <BoardingPassFrontFace
          boardingPass={boardingPass}
          altLayout={altLayout}
          fleetCode={fleetCode}
          hasValidEmbarkTime={hasValidEmbarkTime}
        />
      </Face>
      <Face data-away={isFlipped ? undefined : "back"} inert={!isFlipped}>
        <BoardingPassBackFace
          boardingPass={boardingPass}
          altLayout={altLayout}
          hasValidEmbarkTime={hasValidEmbarkTime}
        />
      </Face>
    </Scene>
  );
}

const Scene = styled.div({ display: "grid", height: "100%", perspective: "1200px" });

const Face = styled.div({
  gridArea: "1 / 1",
  boxSizing: "border-box",
  minHeight: 0,
  overflow: "hidden auto",
  overscrollBehavior: "contain",
  padding: "1.5rem 1rem",
  background: brandTheme.white,
  boxShadow: "0 2px 10px rgba(51, 51, 51, 0.2)",
  backfaceVisibility: "hidden",
  transition: "transform 0.3s",
  zIndex: 2,
  "&[data-away]": { zIndex: 0, pointerEvents: "none" },
  "&[data-away=front]": { transform: "rotateY(180deg)" },
  "&[data-away=back]": { transform: "rotateY(-180deg)" },
  "@media (prefers-reduced-motion: reduce)": { transition: "none" },
});
