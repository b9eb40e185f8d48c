import styled from "@emotion/styled";
import type { ReactNode } from "react";
import { BaseCard } from "#ui/cards/BaseCard";
import { useIsPlannerV2 } from "./useIsPlannerV2";

/** Container for activities. In the older planner, it is a white card. */
export function PlannerCard({ hero, children }: { hero?: ReactNode; children: ReactNode }) {
  const isPlannerV2 = useIsPlannerV2();
  const Frame = isPlannerV2 ? PlainFrame : BaseCard;
  return (
    <Frame>
      {hero}
      <Content data-boxed={!isPlannerV2 || undefined}>{children}</Content>
    </Frame>
  );
}

const PlainFrame = styled.div();

const Content = styled.div({
  "& > * + *": { marginTop: "0.75rem" },
  paddingTop: "1rem",
  "&[data-boxed]": { padding: "1rem 0.5rem" },
});
