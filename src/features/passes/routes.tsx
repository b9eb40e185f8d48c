import { Route } from "react-router";
import { lazyScreen } from "#ui/loading/lazyScreen";
import type { RouteConditions } from "#ui/navigation/RouteConditions";

const StatementRoute = lazyScreen(() => import("./statement/StatementRoute"), "StatementRoute");
const WalletPage = lazyScreen(() => import("./wallet/WalletPage"), "WalletPage");
const BoardingPassPage = lazyScreen(() => import("./boardingPass/BoardingPassPage"), "BoardingPassPage");
const CruisePassPage = lazyScreen(() => import("./keycard/CruisePassPage"), "CruisePassPage");
const ShorexTicketPage = lazyScreen(() => import("./tickets/ShorexTicketPage"), "ShorexTicketPage");
const EventTicketPage = lazyScreen(() => import("./tickets/EventTicketPage"), "EventTicketPage");

export const accountRoutes = ({ flags }: RouteConditions) => (
  <>
    <Route path="statement/:bookingId/:tollardId" element={<StatementRoute />} />
    <Route path="statement" element={<StatementRoute />} />
    {flags.WALLET && (
      <>
        <Route path="wallet" element={<WalletPage />} />
        <Route path="wallet/shorexticket/:shorexID" element={<ShorexTicketPage />} />
        <Route path="wallet/eventticket/:eventID" element={<EventTicketPage />} />
        <Route path="boardingPass" element={<BoardingPassPage />} />
        <Route path="keycard" element={<CruisePassPage />} />
      </>
    )}
  </>
);
