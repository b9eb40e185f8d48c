import { Route } from "react-router";
import { lazyScreen } from "#ui/navigation/lazyScreen";
import type { RouteConditions } from "#ui/navigation/RouteConditions";

const StatementRoute = lazyScreen(() => import("./screens/StatementRoute"), "StatementRoute");
const WalletPage = lazyScreen(() => import("./screens/WalletPage"), "WalletPage");
const BoardingPassPage = lazyScreen(() => import("./screens/BoardingPassPage"), "BoardingPassPage");
const CruisePassPage = lazyScreen(() => import("./screens/CruisePassPage"), "CruisePassPage");
const ShorexTicketPage = lazyScreen(() => import("./screens/ShorexTicketPage"), "ShorexTicketPage");
const EventTicketPage = lazyScreen(() => import("./screens/EventTicketPage"), "EventTicketPage");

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
