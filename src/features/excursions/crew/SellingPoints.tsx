import { memo } from "react";
import { BulletList } from "#ui/lists/BulletList";
import { RenderList } from "#ui/lists/RenderList";
import { Body2, CTA } from "#ui/text/Typography";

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
