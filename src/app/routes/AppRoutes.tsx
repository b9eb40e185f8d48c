import { Route, Routes } from "react-router";
import { UnknownRoute } from "./UnknownRoute";

/** Every path of the app and its screen. */
export function AppRoutes() {
  return (
    <Routes>
      <Route path="/" element={null} />
      <Route path="*" element={<UnknownRoute />} />
    </Routes>
  );
}
