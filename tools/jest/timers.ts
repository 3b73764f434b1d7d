// What a test leaves waiting, such as the time of its last toast, doesn't keep Jest from ending.
globalThis.setTimeout = new Proxy(globalThis.setTimeout, {
  apply: (start, context, timer) => Reflect.apply(start, context, timer).unref(),
});
