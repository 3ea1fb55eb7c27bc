import type { FastifyRequest } from 'fastify';

import type { Region } from '../store/types';
import { readServicePath } from './servicePath';

export const regionOf = ({ url }: FastifyRequest): Region =>
  readServicePath(url)?.environment === 'ProdEU' ? 'ProdEU' : 'Prod';
