import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Platform } from 'react-native';
import { isBackEndThere } from '@/api/device/canSendNow';
import { reset } from '@/app/navigation/navigationService';
import { allowScreenshotFunction } from '@/app/navigation/withScreenshotProtection';
import { store } from '@/app/store/store';
import type { Sale } from '../model/sale';
import type { SimBindingResult, StockCardsAnswer } from '../model/saleAnswers';
import { useSale, useSaleData } from '../model/sellSimClientDataContext';
import { getSimIdsFromBinding, type SaleProgress } from '../model/simStatusRows';
import { isMonobrandChannel } from '../model/simVocabulary';
import {
  logSaleAttempt,
  sellTemplatedSimRequest,
  sellUntemplatedInternetOrderRequest,
  sellUntemplatedSimRequest,
} from './saleRequests';
import { useSimStatusPolling } from './useSimStatusPolling';

/** Lets the screen arrive before another one takes its place. */
const OFFLINE_PAUSE = 500;

interface Sending {
  /** The cards are those of the web-shop order. */
  isHandOut?: boolean;
  /** Every new-number card is topped up. */
  isTopUp?: boolean;
  /** Where "Обновить" leads after a loss of connection; that screen sends the sale. */
  retryRoute?: 'SimSalesRequest' | 'SingleSimSaleScreen';
}

function pause(sale: Sale, { isHandOut, retryRoute = 'SimSalesRequest' }: Sending) {
  if (!sale.isRunning()) return;
  let isTried = false;
  const tryAgainAction = () => {
    // Each opening of the screen sends the sale.
    if (isTried) return;
    isTried = true;
    reset(retryRoute, isHandOut ? { isInternetOrders: true } : undefined);
    logSaleAttempt(sale.sellSimClientData());
  };
  reset('LossInternet', { tryAgainAction });
}

/**
 * Sends the signed sale, once for the screen, and follows its new numbers while the screen has focus.
 * When the back end can't be reached nothing is sent and the sale is paused. Gives what has been
 * heard so far.
 */
export function useSaleSending(sending: Sending = {}): SaleProgress {
  const navigation = useNavigation();
  const sale = useSale();
  const newNumbers = useSaleData(({ untemplatedSimData }) => untemplatedSimData);
  const [stockAnswer, setStockAnswer] = useState<StockCardsAnswer>();
  const [bindings, setBindings] = useState<SimBindingResult[]>();
  const statusResponse = useSimStatusPolling(getSimIdsFromBinding(bindings, newNumbers));
  const isBegun = useRef(false);

  const send = useEffectEvent(async () => {
    if (!(await isBackEndThere())) {
      setTimeout(pause, OFFLINE_PAUSE, sale, sending);
      return;
    }
    if (!sale.isRunning()) return;
    const data = sale.sellSimClientData();
    const { orders, sellSim } = store.getState();
    if (sending.isHandOut) {
      sellUntemplatedInternetOrderRequest(data, orders).then(setBindings);
      return;
    }
    const isMonobrand = isMonobrandChannel(sellSim.channelName);
    const { isTopUp = false } = sending;
    sellUntemplatedSimRequest(data, { isTopUp, isMonobrand }).then(setBindings);
    const answer = await sellTemplatedSimRequest(data);
    setStockAnswer(answer);
    // A late answer must not take the protection from another screen.
    const isSeen = sale.isRunning() && navigation.isFocused();
    if (answer && isSeen && Platform.OS === 'android') allowScreenshotFunction();
  });

  useEffect(() => {
    if (isBegun.current) return;
    isBegun.current = true;
    send();
  }, []);

  return { stockAnswer, bindings, statusResponse };
}
