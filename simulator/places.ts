/*
 * Answers autocomplete, nearby and detail requests from a fixed list of places. Every request
 * first passes the check of key and language, and the `place_id` from either search is what the
 * details route expects. Refusals and empty results are told by the `status` field in the body,
 * not by the HTTP status.
 */
import { Hono } from 'hono';

/**
 * Each key is filled up with zeros to 39 characters; the one for `prod` has 25 of its own and gets
 * 14.
 */
const KEYS = ['prod', 'test', 'dev'].map((name) => `simulated-places-key-${name}`.padEnd(39, '0'));

const PLACES = [
  {
    id: 'linden-12',
    name: 'Lindenallee 12',
    address: 'Lindenallee 12, 50968 Köln, Germany',
    lat: 50.9003,
    lng: 6.9779,
  },
  {
    id: 'linden-14',
    name: 'Lindenallee 14',
    address: 'Lindenallee 14, 50968 Köln, Germany',
    lat: 50.9005,
    lng: 6.9781,
  },
  { id: 'roma-1', name: 'Via Roma 1', address: 'Via Roma 1, 31100 Treviso TV, Italy', lat: 45.6612, lng: 12.2446 },
  { id: 'greenwich', name: 'Greenwich Park', address: 'Greenwich Park, London SE10, UK', lat: 51.4769, lng: 0 },
  // A place that the service knows without an address
  { id: 'linden-wood', name: 'Lindenwald', lat: 50.95, lng: 7.1 },
];

/**
 * One length serves for both latitude and longitude. The two Lindenallee entries differ by 0.0002
 * in each, which makes about 31 metres: a radius of 40 around one finds both, a radius of 20 only
 * one.
 */
const METRES_A_DEGREE = 111_000;

/** The service that finds addresses and places. It refuses requests with the status of a success. */
export const placeService = () =>
  new Hono()
    .use(async ({ req }, proceed) => {
      if (!KEYS.includes(req.query('key') ?? '')) return Response.json({ status: 'REQUEST_DENIED' });
      // Exactly two small letters pass, so `de` is accepted and `de-DE` is not.
      if (!/^[a-z]{2}$/.test(req.query('language') ?? '')) return Response.json({ status: 'INVALID_REQUEST' });
      return proceed();
    })
    .get('/autocomplete/json', ({ req }) => {
      const input = req.query('input')?.toLowerCase();
      // A place without an address is described and searched by its name, so "linden" finds three
      // places. A missing or empty input finds none.
      const predictions = PLACES.map(({ id, name, address }) => ({
        place_id: id,
        description: address ?? name,
      })).filter(({ description }) => input && description.toLowerCase().includes(input));
      return Response.json({ status: predictions.length ? 'OK' : 'ZERO_RESULTS', predictions });
    })
    .get('/nearbysearch/json', ({ req }) => {
      // A missing location or radius leads to NaN, for which the comparison is false, so the
      // answer is ZERO_RESULTS rather than an error.
      const [latitude, longitude] = (req.query('location') ?? '').split(',').map(Number);
      const results = PLACES.filter(
        ({ lat, lng }) => Math.hypot(lat - latitude, lng - longitude) * METRES_A_DEGREE <= Number(req.query('radius')),
      ).map(({ id, name }) => ({ place_id: id, name }));
      return Response.json({ status: results.length ? 'OK' : 'ZERO_RESULTS', results });
    })
    .get('/details/json', ({ req }) => {
      const place = PLACES.find(({ id }) => id === req.query('place_id'));
      if (!place) return Response.json({ status: 'NOT_FOUND' });
      // For a place without an address, `formatted_address` is undefined and therefore absent from
      // the JSON.
      const { address, lat, lng } = place;
      return Response.json({
        status: 'OK',
        result: { formatted_address: address, geometry: { location: { lat, lng } } },
      });
    });
