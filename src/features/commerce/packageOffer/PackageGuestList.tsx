import styled from "@emotion/styled";
import { useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { systemColors } from "#brand/theme/systemColors";
import { useIntl } from "#brand/useIntl";
import { toTitleCase } from "#core/text";
import { BorderCircleIcon } from "#ui/icons/BorderCircleIcon";
import { CheckmarkSolidIcon } from "#ui/icons/CheckmarkSolidIcon";
import { Body1 } from "#ui/text/Typography";
import { selectPackageRelevantGuests } from "./selectors";

/** List of the booking's guests that shows who has already bought the package. */
export function PackageGuestList({ showIcon = true }: { showIcon?: boolean }) {
  const { formatMessage } = useIntl();
  const guests = useSelector(selectPackageRelevantGuests);
  const purchased = appMessages.purchased && formatMessage(appMessages.purchased);
  const buyNowLabel = appMessages.buyNow && formatMessage(appMessages.buyNow);
  if (!guests.length) return null;
  return (
    <List>
      {guests.map(({ fidelioId, firstName, lastName, bvzAlreadyPurchased }) => (
        <li key={fidelioId}>
          {showIcon && (
            <span role="img" aria-label={bvzAlreadyPurchased ? "Purchased" : "Not purchased"}>
              {bvzAlreadyPurchased ? <CheckmarkSolidIcon /> : <BorderCircleIcon />}
            </span>
          )}
          <Body1 component="span">
            {toTitleCase(`${firstName} ${lastName}`)} -{" "}
            {bvzAlreadyPurchased ? <PurchasedLabel>{purchased}</PurchasedLabel> : buyNowLabel}
          </Body1>
        </li>
      ))}
    </List>
  );
}

const List = styled.ul({
  display: "grid",
  gap: "0.5rem",
  margin: 0,
  padding: 0,
  listStyle: "none",
  "& > li": { display: "flex", alignItems: "center", gap: "0.5rem" },
});

const PurchasedLabel = styled.span({ color: systemColors.green, fontWeight: 600 });
