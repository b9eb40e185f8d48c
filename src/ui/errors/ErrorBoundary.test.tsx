import { cleanup, render, screen } from "@testing-library/react";
import { afterEach, expect, test, vi } from "vitest";
import { ErrorBoundary } from "./ErrorBoundary";

afterEach(cleanup);

function Page({ path }: { path: string }) {
  if (path === "/broken") throw new Error("fault");
  return path;
}

test("an error boundary recovers from a render error when another page opens", () => {
  const onError = vi.fn();
  vi.spyOn(console, "error").mockReturnValue();
  const createPage = (path: string) => (
    <ErrorBoundary resetKey={path} renderFallback={() => "Sorry"} onError={onError}>
      <Page path={path} />
    </ErrorBoundary>
  );
  const { rerender } = render(createPage("/"));
  rerender(createPage("/broken"));
  screen.getByText("Sorry");
  expect(onError).toHaveBeenCalledOnce();
  rerender(createPage("/next"));
  screen.getByText("/next");
});
