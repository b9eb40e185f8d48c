import { Route } from "react-router";
import { lazyScreen } from "#ui/navigation/lazyScreen";

const AnchorPageRoute = lazyScreen(() => import("./screens/AnchorPageRoute"), "AnchorPageRoute");

export const onboardRoutes = <Route path="/content/:root/pages/:id" element={<AnchorPageRoute />} />;
