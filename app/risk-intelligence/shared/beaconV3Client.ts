import { globalBaseUrls } from '../../core/config/globalBaseUrls';
import { TokenType } from '../../core/config/TokenType';
import { errorResponseV1 } from '../../core/network/errorResponseV1';
import { handleResponse } from '../../core/network/handleResponse';
import { HttpClient } from '../../core/network/HttpClient';
import type { ResultClient } from '../../core/network/HttpClient.types';

/** The part of the risk-intelligence service that knows the person by the sign-in. A failure gives nothing. */
export const beaconV3Client = (baseUrl?: string): ResultClient =>
  new HttpClient(baseUrl || `${globalBaseUrls.currentRiskIntelligenceApiEnvironment}/beacon/3`, {
    tokenType: TokenType.JWT_TOKEN,
    params: { responseInterceptors: [handleResponse, errorResponseV1] },
  });
