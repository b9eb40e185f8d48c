// @vitest-environment node
import { once } from "node:events";
import type { AddressInfo } from "node:net";
import { afterAll, beforeAll, expect, test } from "vitest";
import { WebSocket } from "ws";
import { createServer } from "../server";

const app = createServer();
let origin = "";
beforeAll(async () => {
  await app.listen({ port: 0 });
  origin = `http://localhost:${(app.server.address() as AddressInfo).port}`;
});
afterAll(() => app.close());

const json = (method: string, body?: unknown) => ({
  method,
  headers: { "content-type": "application/json" },
  body: JSON.stringify(body),
});

/** Creates a world and returns functions that send requests to its servers and to the simulator's API. */
async function openWorld(fields: object = {}) {
  const { id } = await (await fetch(`${origin}/simulator/world`, json("POST", fields))).json();
  const base = `${origin}/w/${id}`;
  const control = (path: string, method: string, body?: unknown) =>
    fetch(`${base}/simulator/${path}`, json(method, body));
  const ship = (path: string, init?: RequestInit) => fetch(`${base}/ship/vrx-ds-ship/api${path}`, init);
  const cloud = (path: string, init?: RequestInit) => fetch(`${base}/cloud/ds-public/api${path}`, init);
  const requests = async () => (await fetch(`${base}/simulator/requests`)).json();
  return { id, base, control, ship, cloud, requests };
}

const SHIP = "/shipinfo/v1.0.0/ship";
const getOutcome = (request: Promise<Response>) =>
  request.then(
    ({ status }) => status,
    () => "cut",
  );

test.each([
  ["ship", { probe: "ship", ship: 200, cloud: "cut", monitor: 200, page: 200 }],
  ["cloud", { probe: "cloud", ship: "cut", cloud: 200, monitor: 200, page: 200 }],
  ["offline", { probe: "cut", ship: "cut", cloud: "cut", monitor: "cut", page: 200 }],
])('only the expected servers respond on the network "%s"', async (network, expected) => {
  const { base, ship, cloud } = await openWorld({ network });
  expect({
    probe: await fetch(`${base}/cloud/myip`).then(
      async (answer) => (await answer.text()).trim(),
      () => "cut",
    ),
    ship: await getOutcome(ship(SHIP)),
    cloud: await getOutcome(cloud(SHIP)),
    monitor: await getOutcome(fetch(`${base}/cloud/api/monitor/v1/feedback`, json("POST", {}))),
    page: await getOutcome(fetch(`${origin}/config`)),
  }).toEqual(expected);
});

test("applies response rules in order until they are used up", async () => {
  const { control, cloud } = await openWorld();
  const rules = [
    { path: "shipinfo/v1.0.0/ship?x=a b", times: 1, status: 503, body: { message: "Busy" } },
    { path: SHIP, times: 1, patch: { name: null, code: "QD" } },
    { method: "POST", path: SHIP, status: 500 },
    { path: SHIP, times: 1, drop: true },
  ];
  for (const rule of rules) await control("answers", "POST", rule);
  const first = await cloud(`${SHIP}?x=a%20b`);
  expect([first.status, await first.json()]).toEqual([503, { message: "Busy" }]);
  expect(await (await cloud(`${SHIP}?x=a%20b`)).json()).toEqual({ code: "QD" });
  expect(await getOutcome(cloud(SHIP))).toBe("cut");
  expect(await getOutcome(cloud(SHIP))).toBe(200);
});

test("response rules can delay or drop a response", async () => {
  const { control, cloud, requests } = await openWorld();
  await control("answers", "POST", { path: SHIP, hold: true });
  const held = cloud(SHIP);
  const early = await Promise.race([held, cloud("/weather/v1.0.0/fleetStatus")]);
  expect(early.url).toContain("fleetStatus");
  await control("answers", "DELETE");
  expect((await held).status).toBe(200);

  await control("answers", "POST", { path: "/registration/", drop: "answer" });
  const guest = {
    userName: "new@example.com",
    password: "Sea-9gulls",
    firstName: "N",
    lastName: "W",
    countryCode: "US",
  };
  expect(await getOutcome(cloud("/registration/v2.0.0/companyCode/QMR", json("POST", guest)))).toBe("cut");
  await control("answers", "DELETE");
  const verified = await cloud("/registration/v2.0.0/companyCode/QMR/mycruise/verify?email=new@example.com");
  expect(await verified.json()).toEqual({ verified: true });
  const sent = (await requests()).filter(({ method }: { method: string }) => method === "POST");
  expect(sent).toMatchObject([
    { root: "cloud", path: "/registration/v2.0.0/companyCode/QMR", body: guest, status: null },
  ]);
});

test("each simulated world has its own clock and request log", async () => {
  const days = Array.from({ length: 100 }, (_, index) => `${1990 + index}-05-01`);
  const requestJson = async (method: "GET" | "POST", url: string, payload?: object) =>
    (await app.inject({ method, url, payload })).json();
  const ids = await Promise.all(
    days.map(async (day) => (await requestJson("POST", "/simulator/world", { now: `${day}T12:00` })).id),
  );
  const clocks = ids.map((id) => requestJson("GET", `/w/${id}/cloud/ds-public/api/shipinfo/v1.0.0/shipDateTime`));
  expect((await Promise.all(clocks)).map(({ shipDateTime }) => shipDateTime.slice(0, 10))).toEqual(days);
  const counts = ids.map(async (id) => (await requestJson("GET", `/w/${id}/simulator/requests`)).length);
  expect(await Promise.all(counts)).toEqual(days.map(() => 1));
});

test("changing a world's clock doesn't change the voyage dates", async () => {
  const { control, cloud } = await openWorld({ scenario: "ashore", now: "2026-06-10T09:00:00", embarks: "2026-06-08" });
  const firstDay = async () => (await (await cloud("/shipinfo/v1.0.0/shipItinerary")).json())[0].date;
  expect(await firstDay()).toBe("2026-06-08");
  await control("world", "PATCH", { now: "2026-06-13T23:30:00" });
  expect(await firstDay()).toBe("2026-06-08");
  expect((await control("world", "PATCH", { network: "wifi" })).status).toBe(400);
  expect((await control("answers", "POST", { path: SHIP, delay: 100 })).status).toBe(400);
});

test("tests can send frames on the chat socket and close the connection", async () => {
  const { base, control, requests } = await openWorld({ scenario: "onboard" });
  const address = `${base.replace("http", "ws")}/ship/socket/websocket`;
  const socket = new WebSocket(address);
  await once(socket, "open");
  socket.send('{"cookie":"TIDEWELL"}');
  const frame = once(socket, "message");
  await control("chat", "POST", { frame: { messageCount: 2 } });
  expect(JSON.parse(String((await frame)[0]))).toEqual({ messageCount: 2 });
  expect((await requests()).at(-1)).toMatchObject({ method: "FRAME", body: '{"cookie":"TIDEWELL"}' });
  const closed = once(socket, "close");
  await control("chat", "POST", { close: 4001 });
  expect((await closed)[0]).toBe(4001);

  const garbled = new WebSocket(address);
  await once(garbled, "open");
  garbled.send(Buffer.from([0xff]), { binary: false });
  expect((await once(garbled, "close"))[0]).toBe(1007);

  await control("answers", "POST", { path: "/socket/websocket", status: 403 });
  const refused = new WebSocket(address);
  await expect(once(refused, "open")).rejects.toThrow("403");
});
