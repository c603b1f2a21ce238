import { useKeepAwake as useLibrary } from 'expo-keep-awake';

// Android has nothing left to let go of when the app is being closed.
export const useKeepAwake = () => useLibrary(undefined, { suppressDeactivateWarnings: true });
