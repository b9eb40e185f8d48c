import styled from "@emotion/styled";
import { memo } from "react";
import { byBrand } from "#brand/theme/byBrand";
import * as vrxPalette from "#brand/theme/vrxPalette";
import { CTA, H3 } from "#ui/text/Typography";

interface Props {
  name?: string;
  date?: string;
  title?: string;
  bookingNumber?: string;
}

const Block = styled.div({
  textAlign: "center",
  // `&&&` overrides the styles of the text components.
  "&&& > *": { color: byBrand({ VRX: vrxPalette.neutral80 }), lineHeight: 1.25 },
});

/** Ship, dates and name of a cruise. */
export const CruiseHeaderBlock = memo(function CruiseHeaderBlock({ name, date, title, bookingNumber }: Props) {
  return (
    <Block>
      <CTA component="h2" textTransform="uppercase" margin="0">
        {name}
      </CTA>
      <CTA textTransform="uppercase" margin="0">
        {date}
      </CTA>
      <H3 component="p" margin="0.8rem">
        {title}
      </H3>
      {bookingNumber && (
        <CTA textTransform="uppercase" margin="0">
          {bookingNumber}
        </CTA>
      )}
    </Block>
  );
});
