import { memo } from "react";
import { Body2, CTA } from "../text/Typography";
import { BulletList } from "./BulletList";
import { RenderList } from "./RenderList";

interface Props {
  headline: string;
  sellingPoints: readonly string[];
}

export const SellingPoints = memo(function SellingPoints({ headline, sellingPoints }: Props) {
  return (
    <>
      <CTA color="tertiary" margin="10px 0 0">
        {headline}
      </CTA>
      <BulletList>
        <RenderList
          data={sellingPoints}
          renderItem={(point) => (
            <Body2 component="li" color="primary" margin="0">
              {point}
            </Body2>
          )}
        />
      </BulletList>
    </>
  );
});
