import styled from "@emotion/styled";
import { useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { useIntl } from "#brand/useIntl";
import { anchorImageSrc } from "#core/contentUrls";
import { toTitleCase } from "#core/text";
import { parseIsoUtc } from "#core/time";
import { selectShipTimeZoneOffset } from "#state/selectors/ship";
import { Divider } from "#ui/layout/boxes";
import { Body2, H5 } from "#ui/text/Typography";
import type { OrderEntry } from "./getOrderEntries";

/** List of orders with their items and progress. */
export function OrdersList({ orders }: { orders: readonly OrderEntry[] }) {
  const { formatMessage } = useIntl();
  if (!orders.length) return <Body2>{formatMessage(appMessages.nothingYet)}</Body2>;
  return (
    <List>
      {orders.map((order) => (
        <li key={`${order.deptName} ${order.id}`}>
          <OrderDetails order={order} />
          <Divider color={brandTheme.dividerColorBlue} />
        </li>
      ))}
    </List>
  );
}

function OrderDetails({ order }: { order: OrderEntry }) {
  const { id, deptName, image, created, statusDesc, statusInfo, items } = order;
  const shortId = id.slice(-3);
  const offset = useSelector(selectShipTimeZoneOffset) ?? 0;
  const day = parseIsoUtc(created).plus({ milliseconds: offset });
  return (
    <Box>
      <Row>
        {image.src && <Picture src={anchorImageSrc(image) ?? undefined} alt="venue" />}
        <div>
          <H5 component="h3" margin="0">
            {deptName} - <small>#{shortId}</small>
          </H5>
          <Body2>
            {day.isValid && `${day.toFormat("MMMM d, yyyy")} - `}
            <Status>{toTitleCase(statusDesc)}</Status>
          </Body2>
        </div>
      </Row>
      <Progress
        role="progressbar"
        aria-label={`${deptName} #${shortId}`}
        aria-valuenow={statusInfo.progress}
        aria-valuemin={0}
        aria-valuemax={100}
      >
        <div style={{ width: `${statusInfo.progress}%` }} />
      </Progress>
      <Body2 color="secondary">{statusInfo.text}</Body2>
      <Items>
        {items.map(({ name, quantity, addOns = [], notes }, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: an order's items never change
          <Body2 component="li" key={index}>
            {[quantity, name].filter(Boolean).join(" - ")}
            {addOns.length > 0 && ` : ${addOns.map(({ itemAddOnName }) => itemAddOnName).join(", ")}`}
            {notes && <Notes>{notes}</Notes>}
          </Body2>
        ))}
      </Items>
    </Box>
  );
}

const PROGRESS_BLUE = "#007aff";

const List = styled.ul({ margin: 0, padding: 0, listStyle: "none" });

const Box = styled.div({ display: "grid", gap: "0.75rem", padding: "1.25rem 0" });

const Row = styled.div({ display: "flex", alignItems: "center", gap: "1rem", "& small": { fontSize: "1rem" } });

const Picture = styled.img({ width: "80px", height: "80px", objectFit: "cover", borderRadius: "5px" });

const Status = styled.span({ color: PROGRESS_BLUE });

/** Progress bar. Two gaps divide it into the three stages of an order. */
const Progress = styled.div({
  position: "relative",
  height: "3px",
  background: "rgba(0, 122, 255, 0.2)",
  "& > div": { height: "100%", background: PROGRESS_BLUE, transition: "width 0.3s" },
  "&::before, &::after": {
    content: '""',
    position: "absolute",
    top: 0,
    left: "calc(100% / 3 - 5px)",
    zIndex: 1,
    width: "10px",
    height: "3px",
    background: "white",
  },
  "&::after": { left: "calc(200% / 3 - 5px)" },
  "@media (prefers-reduced-motion: reduce)": { "& > div": { transition: "none" } },
});

const Items = styled.ul({ display: "grid", gap: "0.25rem", margin: 0, padding: 0, listStyle: "none" });

const Notes = styled.span({ display: "block", paddingLeft: "1.5rem", fontStyle: "italic" });
