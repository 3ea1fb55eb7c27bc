import { globalBaseUrls } from '../../core/config/globalBaseUrls';
import { TokenType } from '../../core/config/TokenType';
import { errorResponseV2 } from '../../core/network/errorResponseV2';
import { handleResponse } from '../../core/network/handleResponse';
import { HttpClient } from '../../core/network/HttpClient';
import type { ResultClient } from '../../core/network/HttpClient.types';

/** The part of the risk-intelligence service that knows the person by the account's token. A failure gives no data. */
export const beaconV1Client = (baseUrl?: string): ResultClient =>
  new HttpClient(baseUrl || `${globalBaseUrls.currentRiskIntelligenceApiEnvironment}/beacon/1`, {
    tokenType: TokenType.RIVO_TOKEN,
    params: { responseInterceptors: [handleResponse, errorResponseV2] },
  });
