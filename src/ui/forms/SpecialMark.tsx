import styled from "@emotion/styled";
import { brandTheme } from "#brand/theme/brandTheme";

const Star = styled.svg({
  width: "1rem",
  height: "1rem",
  marginLeft: "0.4rem",
  verticalAlign: "-0.15rem",
  fill: brandTheme.primary,
});

/** Behind the name of a guest who has a credit for what is being booked. */
export const SpecialMark = () => (
  <Star viewBox="0 0 16 16" aria-hidden>
    <path d="m8 .8 2.2 4.7 5.1.7-3.7 3.6.9 5.1L8 12.5l-4.5 2.4.9-5.1L.7 6.2l5.1-.7z" />
  </Star>
);
