import { Navigate } from "react-router";

export function UnknownRoute() {
  return <Navigate to="/" replace />;
}
