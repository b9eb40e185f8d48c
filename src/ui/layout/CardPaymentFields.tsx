import styled from "@emotion/styled";
import { brandTheme } from "#brand/theme/brandTheme";

const { mobileS, mobileL } = brandTheme.devices;

/** Lays out the hosted fields of the children named "cardNumber" and "cvv". */
export const CardPaymentFields = styled.div({
  [`@media ${mobileS}`]: {
    display: "block",
    "& iframe": { maxWidth: "none" },
  },
  [`@media ${mobileL}`]: {
    display: "grid",
    gridTemplateColumns: "2fr 1fr",
    gap: brandTheme.grid.gap,
    "& .cardNumber iframe": { maxWidth: "60vw" },
    "& .cvv iframe": { maxWidth: "30vw" },
  },
});
