import axios from 'axios';
import type { Position } from '../platform/position.types';
import { settings } from '../platform/settings';
import { REQUEST_SHORT_TIMEOUT } from './httpClients';

export type PlaceSuggestion = { id: string; description: string };

/** Fields that the place service does not know are absent. */
export type PlaceDetails = Partial<Position> & { formattedAddress?: string };

/** The parameters of every query. */
export type PlaceQuery = { key: string; language: string };

const NEARBY_METRES = 100;

// Not through the cloud's client, which would send the user's token to another company.
const ask = async <Body>(path: string, params: object) => {
  const url = `${settings.places.baseUrl}/${path}/json`;
  try {
    return (await axios.get<Partial<Body>>(url, { params, timeout: REQUEST_SHORT_TIMEOUT })).data ?? {};
  } catch (failure) {
    // Not the error of axios itself: it contains the request, with the key.
    throw new Error((failure as Error).message);
  }
};

/** A query that the service refuses has an empty result. */
export const placesApi = {
  search: async (input: string, query: PlaceQuery): Promise<PlaceSuggestion[]> => {
    type Body = { predictions: { place_id: string; description: string }[] };
    const { predictions = [] } = await ask<Body>('autocomplete', { ...query, input });
    return predictions.map(({ place_id, description }) => ({ id: place_id, description }));
  },

  searchNearby: async ({ latitude, longitude }: Position, query: PlaceQuery): Promise<PlaceSuggestion[]> => {
    type Body = { results: { place_id: string; name: string }[] };
    const location = `${latitude},${longitude}`;
    const { results = [] } = await ask<Body>('nearbysearch', { ...query, location, radius: NEARBY_METRES });
    return results.map(({ place_id, name }) => ({ id: place_id, description: name }));
  },

  getDetails: async (placeId: string, query: PlaceQuery): Promise<PlaceDetails> => {
    type Body = { result: { formatted_address?: string; geometry?: { location?: { lat?: number; lng?: number } } } };
    const { result } = await ask<Body>('details', {
      ...query,
      place_id: placeId,
      fields: 'formatted_address,geometry',
    });
    const location = result?.geometry?.location;
    return { latitude: location?.lat, longitude: location?.lng, formattedAddress: result?.formatted_address };
  },
};
