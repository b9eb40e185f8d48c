// Simulates the library of the card gateway. It replaces the page's card fields with iframes of the gateway, so that
// only the gateway receives the card's data.
(() => {
  const GATEWAY = window.config.CLOUD_SERVER.replace(/cloud$/, "outside/gateway");
  /** Card fields by kind, e.g. "number". Each has the replaced element, the iframe and the listeners for changes. */
  const fields = new Map();
  let session;
  let callbacks;
  let turn = 0;
  let waitingFor = new Set();

  const postToField = ({ frame }, message) => frame.contentWindow?.postMessage(message, new URL(GATEWAY).origin);

  const getFieldStyle = (element) => {
    const style = getComputedStyle(element);
    const names = ["color", "fontFamily", "fontSize", "lineHeight", "backgroundColor"];
    return Object.fromEntries(names.map((name) => [name, style[name]]));
  };

  function replaceWithFrame(kind, selector) {
    const element = document.querySelector(selector);
    if (!element) throw new Error(`There is no ${selector}`);
    // Remove the iframe of the previous session.
    if (element.nextElementSibling?.matches("iframe[data-gateway]")) element.nextElementSibling.remove();
    element.style.display = "";
    const { border, borderRadius, backgroundColor, minHeight } = getComputedStyle(element);
    const frame = document.createElement("iframe");
    frame.dataset.gateway = kind;
    frame.title = element.getAttribute("aria-label") ?? kind;
    Object.assign(frame.style, { display: "block", boxSizing: "border-box", width: "100%", height: minHeight });
    Object.assign(frame.style, { border, borderRadius, backgroundColor });
    fields.set(kind, { element, frame, isReady: false, listeners: [] });
    frame.src = `${GATEWAY}/field?kind=${kind}&session=${session}`;
    element.after(frame);
    const look = getFieldStyle(element);
    element.style.display = "none";
    return look;
  }

  async function finishUpdate(current) {
    const answer = await fetch(`${GATEWAY}/session/${session}`)
      .then((response) => response.json())
      .catch(() => ({ status: "request_timeout" }));
    if (current === turn) callbacks.formSessionUpdate(answer);
  }

  addEventListener("message", ({ source, data }) => {
    const [kind, field] = [...fields].find(([, { frame }]) => frame.contentWindow === source) ?? [];
    if (!field) return;
    if (data.type === "ready") {
      const options = [...(field.element.options ?? [])].map(({ value, text, disabled }) => [value, text, disabled]);
      const { title: label } = field.frame;
      postToField(field, { type: "show", label, options, look: field.look, autocomplete: field.element.autocomplete });
      field.isReady = true;
      if ([...fields.values()].every(({ isReady }) => isReady)) callbacks.initialized({ status: "ok" });
    }
    if (data.type === "changed") for (const listener of field.listeners) listener(`card.${kind}`);
    if (data.type === "stored" && data.turn === turn) {
      waitingFor.delete(kind);
      if (waitingFor.size === 0) finishUpdate(turn);
    }
  });

  const addChangeListeners = (names, listener) => {
    for (const name of names) fields.get(name.replace("card.", ""))?.listeners.push(listener);
  };

  window.PaymentSession = {
    configure(configuration) {
      ({ session, callbacks } = configuration);
      fields.clear();
      for (const [kind, selector] of Object.entries(configuration.fields.card)) {
        const look = replaceWithFrame(kind, selector);
        fields.get(kind).look = look;
      }
    },
    onChange: addChangeListeners,
    // Not needed: the listeners of `onChange` are also called when the validity changes.
    onValidityChange() {},
    updateSessionFromForm() {
      turn += 1;
      waitingFor = new Set(fields.keys());
      for (const field of fields.values()) postToField(field, { type: "store", turn });
    },
  };
})();
