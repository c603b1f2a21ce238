/*
 * Shares one order and its setter with all components below the provider, through local state and
 * a React context.
 */
import {
  createContext,
  type Dispatch,
  type ReactNode,
  type SetStateAction,
  use,
  useState,
} from 'react';
import { initVsmContext, type VsmData } from './model/order';

/**
 * Outside a provider a reader gets the initial order and a setter that does nothing, so a write
 * there is lost without an error.
 */
const VsmContext = createContext<{
  vsmData: VsmData;
  setVsmData: Dispatch<SetStateAction<VsmData>>;
}>({ vsmData: initVsmContext, setVsmData() {} });
VsmContext.displayName = 'VsmContext';

/** Holds one order, in memory only. */
export function VsmContextProvider({ children }: { children: ReactNode }) {
  const [vsmData, setVsmData] = useState(initVsmContext);
  return <VsmContext value={{ vsmData, setVsmData }}>{children}</VsmContext>;
}

export const useVsmContext = () => use(VsmContext);
