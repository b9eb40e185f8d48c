import styled from "@emotion/styled";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { useIntl } from "#brand/useIntl";
import { RoundButton } from "#ui/buttons/RoundButton";
import { CartIcon } from "#ui/icons/CartIcon";
import { safeAreaInsets } from "#ui/styles/safeAreaInsets";

interface Props {
  cartItemCount: number;
  cartDrawerOpen: boolean;
  showCartButton: boolean;
  toggleCartHandler: () => void;
}

/** Button that opens and closes the cart. It slides in from the right edge when the cart contains an item. */
export function FloatingCartButton({ cartItemCount, cartDrawerOpen, showCartButton, toggleCartHandler }: Props) {
  const { formatMessage } = useIntl();
  const isButtonShown = showCartButton && cartItemCount > 0;
  return (
    <FloatingButton
      type="button"
      aria-label={formatMessage(appMessages.cartButtonLabel, { itemCount: cartItemCount })}
      inert={!isButtonShown}
      data-open={cartDrawerOpen ? "" : undefined}
      onClick={toggleCartHandler}
    >
      <CartIcon />
      <Badge aria-hidden>{cartItemCount}</Badge>
    </FloatingButton>
  );
}

/**
 * Media query for phones. On phones, the button is a narrow tab at the edge of the screen, no wider than the page's
 * margin. A wider button would cover text and intercept taps on the content.
 */
const phoneMediaQuery = `@media not all and ${brandTheme.devices.tablet}, (max-height: 30rem)`;

const FloatingButton = styled(RoundButton)({
  position: "fixed",
  right: `calc(24px + ${safeAreaInsets.right})`,
  bottom: "50%",
  zIndex: 1,
  background: brandTheme.primary,
  color: brandTheme.white,
  ...brandTheme.boxShadow,
  transition: "transform 0.25s",
  "&[inert]": {
    transform: "translateX(calc(100% + 48px))",
    visibility: "hidden",
    transition: "transform 0.25s, visibility 0s 0.25s",
  },
  "&[data-open]": {
    bottom: "calc(70% + 0.5rem)",
    [`@media ${brandTheme.devices.mobileL}`]: { bottom: "calc(75% + 0.5rem)" },
  },
  "@media (prefers-reduced-motion: reduce)": { transition: "none" },
  [phoneMediaQuery]: {
    right: safeAreaInsets.right,
    flexDirection: "column",
    gap: "2px",
    width: "24px",
    borderRadius: "12px 0 0 12px",
    borderRight: "none",
    "& > svg": { width: "18px", height: "18px" },
  },
});

const Badge = styled.span({
  position: "absolute",
  bottom: "-4px",
  left: "-4px",
  boxSizing: "border-box",
  minWidth: "24px",
  padding: "0 6px",
  border: `2px solid ${brandTheme.white}`,
  borderRadius: "14px",
  background: brandTheme.primary,
  fontSize: "0.8125rem",
  lineHeight: "20px",
  [phoneMediaQuery]: {
    position: "static",
    minWidth: 0,
    padding: 0,
    border: "none",
    fontSize: "min(0.8125rem, 15px)",
    lineHeight: 1,
  },
});
