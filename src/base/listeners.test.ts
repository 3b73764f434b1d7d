import { EventHub } from './events';
import { Store } from './Store';

it('tells only those who listened before, also when a listener leaves and comes back at once', () => {
  const store = new Store(0);
  const hub = new EventHub<{ news: number }>();
  const heard: string[] = [];
  const listenAnew = (subscribe: (listener: () => void) => () => void, name: string) => {
    const listener = () => {
      heard.push(name);
      leave();
      leave = subscribe(listener);
    };
    let leave = subscribe(listener);
  };
  listenAnew(store.subscribe, 'store');
  listenAnew((listener) => hub.subscribe('news', listener), 'hub');
  store.set(1);
  hub.trigger('news', 1);
  expect(heard).toEqual(['store', 'hub']);
});
