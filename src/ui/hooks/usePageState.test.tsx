import { act, cleanup, renderHook } from "@testing-library/react";
import { MemoryRouter, useNavigate } from "react-router";
import { afterEach, expect, test } from "vitest";
import { usePageState } from "./usePageState";

afterEach(cleanup);

const useMenuAndNavigate = () => ({ menu: usePageState<string>(), navigate: useNavigate() });

test("usePageState doesn't restore a value when the guest returns to the page", () => {
  const { result } = renderHook(useMenuAndNavigate, { wrapper: MemoryRouter });
  const readMenu = () => result.current.menu[0];
  act(() => result.current.menu[1]("open"));
  expect(readMenu()).toBe("open");
  act(() => void result.current.navigate("/events"));
  expect(readMenu()).toBeUndefined();
  act(() => void result.current.navigate(-1));
  expect(readMenu()).toBeUndefined();
});
