import { ScriptedKeyValueStore } from './keyValueStore';

export const secureStore = new ScriptedKeyValueStore();
