/**
 * Stands in for the phone: the bridge of the native shell, with plugins that behave like a phone in a guest's hand.
 * Tests see and steer it through `window.phone`. Runs as the page's first script.
 */
(() => {
  const platform = window.phonePlatform ?? "ios";

  /** What outlives the app: a phone keeps notifications, secrets and files while the app is closed. */
  const STORE = `phone ${/\bworld=(\w+)/.exec(document.cookie)?.[1] ?? ""}`;
  const kept = {
    pending: [],
    delivered: [],
    secrets: {},
    files: {},
    answers: {},
    ...JSON.parse(localStorage.getItem(STORE) ?? "{}"),
  };
  const keep = () => localStorage.setItem(STORE, JSON.stringify(kept));

  const calls = [];
  const listeners = {};
  /** A tap that opens the app waits for the first who listens. */
  const taps = {};
  const answers = { ...kept.answers };

  /** The bridge passes texts: dates arrive as ISO texts, functions don't arrive. */
  const overBridge = (value) => (value === undefined ? undefined : JSON.parse(JSON.stringify(value)));

  const emit = (plugin, event, payload) => {
    if (plugin === "Network" && event === "networkStatusChange") state.network = payload;
    if (plugin === "App" && ["pause", "resume"].includes(event)) document.dispatchEvent(new Event(event));
    if (plugin === "Browser" && event === "browserFinished") document.getElementById("phone-browser")?.remove();
    const name = `${plugin} ${event}`;
    if (event.endsWith("ActionPerformed") && !listeners[name]?.length) taps[name] = payload;
    for (const listener of listeners[name] ?? []) listener(overBridge(payload));
  };

  /** Answers every later call of the method, also after a reload unless it is a function. One that throws refuses. */
  const answer = (plugin, method, value) => {
    answers[`${plugin}.${method}`] = value;
    kept.answers[`${plugin}.${method}`] = typeof value === "function" ? undefined : value;
    keep();
  };

  const state = {
    network: { connected: true, connectionType: "wifi" },
    brightness: 0.5,
    clipboard: "",
    resizeMode: "native",
  };

  /** An element that lies over the app, as what the phone itself draws. */
  const draw = (tag, properties, style) => {
    const element = Object.assign(document.createElement(tag), properties);
    element.style.cssText = `position:fixed;z-index:2147483647;border:0;font:15px system-ui;${style}`;
    document.body.append(element);
    return element;
  };

  const openPage = (url) => {
    document.getElementById("phone-browser")?.remove();
    const page = draw("div", { id: "phone-browser" }, "inset:0;background:#fff;display:flex;flex-direction:column");
    const done = Object.assign(document.createElement("button"), { textContent: "Done", type: "button" });
    done.style.cssText = "align-self:start;padding:14px 18px;border:0;background:none;color:#06c;font:inherit";
    done.addEventListener("click", () => emit("Browser", "browserFinished"));
    const frame = Object.assign(document.createElement("iframe"), { src: url, title: "Browser" });
    frame.style.cssText = "flex:1;border:0;border-top:1px solid #ccc";
    page.append(done, frame);
  };

  const without = (notifications, ids) => notifications.filter(({ id }) => !ids.some((other) => other.id === id));

  /** Shows a notification over the app; a tap opens what it is about. */
  const show = (notification) => {
    kept.delivered = [...without(kept.delivered, [notification]), notification];
    const banner = draw(
      "button",
      {
        type: "button",
        textContent: `${notification.title}\n${notification.body ?? ""}`,
        className: "phone-notification",
      },
      "inset:8px 8px auto;padding:14px 18px;border-radius:18px;background:#f2f2f7;color:#000;text-align:start;" +
        "white-space:pre-line;box-shadow:0 4px 24px #0005",
    );
    const timer = setTimeout(() => banner.remove(), 5000);
    banner.addEventListener("click", () => {
      clearTimeout(timer);
      banner.remove();
      kept.delivered = without(kept.delivered, [notification]);
      keep();
      emit("LocalNotifications", "localNotificationActionPerformed", { actionId: "tap", notification });
    });
  };

  let nextDue;
  const showDue = () => {
    const timeOf = ({ schedule }) => (schedule?.at ? Date.parse(schedule.at) : 0);
    const due = kept.pending.filter((notification) => timeOf(notification) <= Date.now());
    kept.pending = without(kept.pending, due);
    for (const notification of due) show(notification);
    keep();
    clearTimeout(nextDue);
    const next = Math.min(...kept.pending.map(timeOf));
    // A timer can't wait longer than 24 days.
    if (kept.pending.length) nextDue = setTimeout(showDue, Math.min(next - Date.now(), 2 ** 31 - 1));
  };

  const nothing = () => {};
  const granted =
    (...names) =>
    () =>
      Object.fromEntries(names.map((name) => [name, "granted"]));
  const checkBiometry = () => ({
    isAvailable: true,
    strongBiometryIsAvailable: true,
    biometryType: platform === "ios" ? 2 : 3,
    deviceIsSecure: true,
    reason: "",
  });
  const fileAt = ({ path }) => {
    const data = kept.files[path.replace(/^.*\//, "")];
    if (data === undefined) throw new Error("File does not exist");
    return data;
  };

  const plugins = {
    App: {
      getLaunchUrl: () => ({ url: "" }),
      getInfo: () => ({ id: "app", name: "Guest app", version: "1.0.0", build: "1" }),
      getState: () => ({ isActive: true }),
      minimizeApp: nothing,
    },
    AppLauncher: { canOpenUrl: () => ({ value: true }), openUrl: () => ({ completed: true }) },
    AppUpdate: { getAppUpdateInfo: () => ({ updateAvailability: 1 }) },
    BackgroundFetch: { configure: () => ({ status: 2 }), finish: nothing },
    Badge: { set: nothing, clear: nothing },
    BiometricAuth: { checkBiometry },
    BiometricAuthNative: {
      checkBiometry,
      authenticate: ({ reason }) => {
        const sensor = platform === "ios" ? "Face ID" : "Fingerprint";
        if (!window.confirm(`${sensor}\n${reason}`)) throw new Error("User cancelled");
      },
    },
    Browser: { open: ({ url }) => openPage(url), close: () => emit("Browser", "browserFinished") },
    Camera: {
      checkPermissions: granted("camera", "photos"),
      requestPermissions: granted("camera", "photos"),
      getPhoto: (options) => ({ format: "jpeg", base64String: portrait(options) }),
      pickImages: () => ({ photos: [{ format: "jpeg", webPath: `data:image/jpeg;base64,${portrait()}` }] }),
    },
    CapacitorBarcodeScanner: {
      scanBarcode: ({ scanInstructions }) => {
        const ScanResult = window.prompt(scanInstructions);
        if (ScanResult !== null) return { ScanResult };
        const message = "Couldn’t scan because the process was cancelled.";
        throw Object.assign(new Error(message), { code: "OS-PLUG-BARC-0006" });
      },
    },
    CapacitorCookies: { setCookie: nothing },
    Clipboard: {
      write: ({ string }) => {
        state.clipboard = string;
      },
      read: () => ({ type: "text/plain", value: state.clipboard }),
    },
    Diagnostic: {
      requestAuthorization: () => ({ status: "granted" }),
      isFeatureAuthorized: () => ({ authorized: true }),
      isGpsLocationEnabled: () => ({ enabled: true }),
      getCurrentBatteryLevel: () => ({ level: 80 }),
      isRemoteNotificationsEnabled: () => ({ enabled: true }),
      isRegisteredForRemoteNotifications: () => ({
        isRegisteredForRemoteNotifications: true,
        authorizationStatus: "authorized",
      }),
      getDeviceOSVersion: () => ({ version: "17.0" }),
      getBuildOSVersion: () => ({ version: "17.0" }),
      isMobileDataAuthorized: () => ({ authorized: true }),
      getSystemFontSize: () => ({ size: 16 }),
      isAccessibilityModeEnabled: () => ({ enabled: false }),
      postNotification: nothing,
    },
    Dialog: {
      alert: ({ message }) => window.alert(message),
      confirm: ({ message }) => ({ value: window.confirm(message) }),
      prompt: ({ message }) => {
        const value = window.prompt(message);
        return { value: value ?? "", cancelled: value === null };
      },
    },
    FileOpener: {
      open: ({ filePath, contentType }) => openPage(`data:${contentType};base64,${fileAt({ path: filePath })}`),
    },
    Filesystem: {
      checkPermissions: granted("publicStorage"),
      requestPermissions: granted("publicStorage"),
      readFile: (file) => ({ data: fileAt(file) }),
      writeFile: ({ path, data, encoding = "utf8" }) => {
        if (!["utf8", "utf16", "ascii"].includes(encoding))
          throw new Error(`Unsupported encoding provided: ${encoding}`);
        kept.files[path] = data;
      },
      deleteFile: ({ path }) => {
        delete kept.files[path];
      },
      copy: ({ from, to }) => {
        // Every path is looked for within the folder that the call names.
        if (from.startsWith("/")) throw new Error("The source object does not exist");
        kept.files[to] = fileAt({ path: from });
      },
      rename: ({ from, to }) => {
        kept.files[to] = fileAt({ path: from });
        delete kept.files[from];
      },
      mkdir: nothing,
      rmdir: nothing,
      readdir: () => ({ files: Object.keys(kept.files).map((name) => ({ name, type: "file" })) }),
      stat: (file) => ({ type: "file", size: fileAt(file).length }),
      getUri: ({ path, directory }) => ({ uri: `file:///${directory.toLowerCase()}/${path}` }),
    },
    FirebaseAnalytics: { logEvent: nothing, setUserId: nothing, setUserProperty: nothing, setCurrentScreen: nothing },
    FirebaseCrashlytics: { crash: nothing, log: nothing, recordException: nothing, setUserId: nothing },
    FirebaseMessaging: {
      checkPermissions: granted("receive"),
      requestPermissions: granted("receive"),
      getToken: () => ({ token: "simulated-push-token" }),
      subscribeToTopic: nothing,
      unsubscribeFromTopic: nothing,
      getDeliveredNotifications: () => ({ notifications: [] }),
      removeDeliveredNotifications: nothing,
    },
    HourFormat: { is24Hour: () => ({ is24Hour: false }) },
    Keyboard: {
      show: nothing,
      hide: nothing,
      setAccessoryBarVisible: nothing,
      setScroll: nothing,
      setStyle: nothing,
      setResizeMode: ({ mode }) => {
        state.resizeMode = mode;
      },
      getResizeMode: () => ({ mode: state.resizeMode }),
    },
    LocalNotifications: {
      checkPermissions: granted("display"),
      requestPermissions: granted("display"),
      checkExactNotificationSetting: granted("exact_alarm"),
      createChannel: nothing,
      schedule: ({ notifications }) => {
        const untitled = platform === "ios" ? notifications.findIndex(({ title }) => title === undefined) : -1;
        const taken = untitled < 0 ? notifications : notifications.slice(0, untitled);
        kept.pending = [...without(kept.pending, taken), ...taken];
        showDue();
        if (untitled >= 0) throw new Error("A notification needs a title");
        return { notifications: notifications.map(({ id }) => ({ id })) };
      },
      cancel: ({ notifications }) => {
        kept.pending = without(kept.pending, notifications);
      },
      getPending: () => ({ notifications: kept.pending }),
      getDeliveredNotifications: () => ({ notifications: kept.delivered }),
      removeDeliveredNotifications: ({ notifications }) => {
        kept.delivered = without(kept.delivered, notifications);
      },
      removeAllDeliveredNotifications: () => {
        kept.delivered = [];
      },
    },
    Messages: { setServerOffset: nothing, setUserData: nothing, setEnabled: nothing },
    NativeSettings: { open: () => ({ status: true }) },
    Network: { getStatus: () => state.network },
    ScreenBrightness: {
      setBrightness: ({ brightness }) => {
        state.brightness = brightness;
      },
      getBrightness: () => ({ brightness: state.brightness }),
      setKeepScreenOn: nothing,
    },
    SecureStorage: {
      set: ({ key, value }) => {
        kept.secrets[key] = value;
      },
      get: ({ key }) => {
        if (!(key in kept.secrets)) throw new Error("Item with given key does not exist");
        return { value: kept.secrets[key] };
      },
      remove: ({ key }) => {
        delete kept.secrets[key];
      },
    },
    Share: { share: () => ({ activityType: "" }) },
    SplashScreen: { hide: nothing, show: nothing },
    StatusBar: {
      setStyle: nothing,
      setBackgroundColor: nothing,
      setOverlaysWebView: nothing,
      show: nothing,
      hide: nothing,
      getInfo: () => ({ visible: true, style: "DEFAULT" }),
    },
  };

  /** Head and shoulders: from the camera before a plain wall, from the library before the sea. */
  function portrait({ source = "CAMERA" } = {}) {
    const canvas = Object.assign(document.createElement("canvas"), { width: 306, height: 480 });
    const context = canvas.getContext("2d");
    const isOld = source === "PHOTOS";
    const shapes = [
      [isOld ? "#bfe0ee" : "#e6e9ec", "M0 0h306v480H0z"],
      [isOld ? "#2f7f9e" : "#dde1e5", "M0 250h306v230H0z"],
      ["#5a3423", "M78 215c-12-100 30-140 76-140s86 42 74 140c-2 60 8 110 4 150H74c-4-40 6-90 4-150z"],
      ["#c48f6d", "M122 270h62v115h-62z"],
      [isOld ? "#d8553a" : "#1f4e68", "M8 480c4-80 44-110 112-126 10 28 56 28 66 0 68 16 108 46 112 126z"],
      ["#dba583", "M92 190c0-62 26-88 61-88s61 26 61 88c0 68-26 114-61 114s-61-46-61-114z"],
      ["#5a3423", "M90 200c-2-74 24-108 63-108s65 34 63 108c-10-44-34-62-82-74-14 22-34 36-44 74z"],
      ["#2c2320", "M122 196a7 6 0 1 0 14 0 7 6 0 1 0-14 0zM170 196a7 6 0 1 0 14 0 7 6 0 1 0-14 0z"],
      ["#c48f6d", "M148 236h10l-2 6h-6z"],
      ["#a9484a", "M132 262c12 5 30 5 42 0-8 14-34 14-42 0z"],
    ];
    for (const [colour, outline] of shapes) {
      context.fillStyle = colour;
      context.fill(new Path2D(outline));
    }
    return canvas.toDataURL("image/jpeg").replace(/^.*,/, "");
  }

  /** The bridge gives the handle at once, unlike all else. */
  const addListener = (plugin) => (event, listener) => {
    const name = `${plugin} ${event}`;
    listeners[name] = [...(listeners[name] ?? []), listener];
    if (name in taps) setTimeout(listener, 0, overBridge(taps[name]));
    delete taps[name];
    return {
      remove: async () => {
        listeners[name] = listeners[name].filter((other) => other !== listener);
      },
    };
  };

  const call = (plugin, method, perform) => async (given) => {
    const options = overBridge(given);
    calls.push({ plugin, method, options });
    const name = `${plugin}.${method}`;
    const answered = name in answers ? answers[name] : perform;
    const result = typeof answered === "function" ? await answered(options ?? {}) : answered;
    keep();
    return overBridge(result);
  };

  const toPlugin = ([name, methods]) => {
    const calling = Object.entries(methods).map(([method, perform]) => [method, call(name, method, perform)]);
    const removeAllListeners = async () => {
      for (const key of Object.keys(listeners)) if (key.startsWith(`${name} `)) delete listeners[key];
    };
    return [name, { ...Object.fromEntries(calling), addListener: addListener(name), removeAllListeners }];
  };

  /** Once somebody has listened for Back on the document, the shell leaves it to the page until the next load. */
  let isBackLeftToPage = false;
  const listenOnDocument = document.addEventListener;
  document.addEventListener = (event, ...listener) => {
    if (event === "backbutton") isBackLeftToPage = true;
    listenOnDocument.call(document, event, ...listener);
  };
  const goBack = () => (isBackLeftToPage ? document.dispatchEvent(new Event("backbutton")) : history.back());

  window.phone = { calls, emit, answer, goBack };
  window.deviceInfo = { platform };
  /** The survey service's part of the shell. It is called on the page itself, with functions for the answer. */
  let isSurveyServiceOn = false;
  window.medalliaDigital = {
    logLevel: { OFF: "Off", ERROR: "Errors", DEBUG: "Everything" },
    setLogLevel: (level) => calls.push({ plugin: "Survey", method: "setLogLevel", options: level }),
    setCustomParameters: (parameters) =>
      calls.push({ plugin: "Survey", method: "setCustomParameters", options: parameters }),
    init: (_token, onSuccess, onFailure) => {
      if (isSurveyServiceOn)
        return setTimeout(onFailure, 0, { code: 1003, message: "The SDK has been started already" });
      isSurveyServiceOn = true;
      return setTimeout(onSuccess, 0, "started");
    },
    showForm: (formId, onSuccess, onFailure) => {
      calls.push({ plugin: "Survey", method: "showForm", options: { formId } });
      if (!isSurveyServiceOn) return setTimeout(onFailure, 0, { message: "The SDK hasn't been started" });
      const form = draw(
        "form",
        { ariaLabel: "Survey" },
        "inset:0;background:#fff;padding:32px 24px;display:grid;gap:20px",
      );
      form.style.alignContent = "start";
      form.innerHTML = `<h1>How was your excursion?</h1>
        <label>Tell us about it<br><textarea rows="5" style="width:100%;font:inherit"></textarea></label>
        <button style="padding:14px;font:inherit">Send</button>`;
      return form.addEventListener("submit", (event) => {
        event.preventDefault();
        form.remove();
        onSuccess();
      });
    },
  };
  window.Capacitor = {
    Plugins: Object.fromEntries(Object.entries(plugins).map(toPlugin)),
    getPlatform: () => platform,
    isNativePlatform: () => true,
    isPluginAvailable: (name) => name in plugins,
    registerPlugin: (name) => window.Capacitor.Plugins[name],
    convertFileSrc: (path) => path.replace("file://", `${location.origin}/_capacitor_file_`),
    addListener: addListener("bridge"),
    removeAllListeners: nothing,
  };
  window.addEventListener("load", () => {
    document.dispatchEvent(new Event("deviceready"));
    showDue();
  });
})();
