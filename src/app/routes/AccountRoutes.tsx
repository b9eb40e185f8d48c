import { useSelector } from "react-redux";
import { Route, Routes } from "react-router";
import { BookingsRoute } from "#features/cruise/routes";
import { TokenRefreshDialog } from "#features/identity/components/TokenRefreshDialog";
import { ConnectMissingBookingPage, MissingBookingPage } from "#features/identity/routes";
import { selectRegisteredGuestTokenRefreshRequired } from "#state/selectors/account";
import { AccountBackground } from "#ui/layout/AccountBackground";
import { PageContainer } from "#ui/layout/PageContainer";
import { UnknownRoute } from "./UnknownRoute";

/** The guest's own area, under "/account". */
export function AccountRoutes() {
  const isPasswordRequired = useSelector(selectRegisteredGuestTokenRefreshRequired);
  return (
    <>
      <TokenRefreshDialog />
      {isPasswordRequired ? (
        <PageContainer header footer tabs style={{ position: "relative" }}>
          <AccountBackground />
        </PageContainer>
      ) : (
        <Routes>
          <Route path="bookings/missing/connect" element={<ConnectMissingBookingPage />} />
          <Route path="bookings/missing" element={<MissingBookingPage />} />
          <Route path="bookings" element={<BookingsRoute />} />
          <Route path="*" element={<UnknownRoute />} />
        </Routes>
      )}
    </>
  );
}
