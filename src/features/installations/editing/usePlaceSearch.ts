/*
 * Turns typed text or the phone's position into suggestions, and a picked suggestion into a place
 * with coordinates. Each action takes a new turn number, and an answer is used only if its number
 * is still the current one. All requests pass through ask, which adds the key and the language,
 * logs a failure and continues with no answer.
 */
import { useEffect, useRef, useState } from 'react';
import { type PlaceDetails, type PlaceQuery, type PlaceSuggestion, placesApi } from '../../../api/places.api';
import { i18n } from '../../../i18n/i18n';
import { error } from '../../../platform/logger';
import { getCurrentPosition } from '../../../platform/position';
import type { Position } from '../../../platform/position.types';
import { getGooglePlacesApiKey } from './google-api';

export type ChosenPlace = Position & { formattedAddress: string };

/**
 * In milliseconds, counted from the last keystroke.
 */
const TYPING_PAUSE = 500;

/**
 * Compares with undefined because 0 is a valid latitude or longitude.
 */
const isComplete = (place?: PlaceDetails): place is ChosenPlace =>
  place?.latitude !== undefined && place.longitude !== undefined && !!place.formattedAddress;

/** Searches places by text or near the phone. Only a place with a position and an address counts as chosen. */
export const usePlaceSearch = (onPositionUnknown: () => void) => {
  // The state holds the promise, not the key: it is requested once per opening and each request
  // waits for it.
  const [key] = useState(getGooglePlacesApiKey);
  const [text, setText] = useState('');
  const [suggestions, setSuggestions] = useState<PlaceSuggestion[]>([]);
  const [place, setPlace] = useState<PlaceDetails>();
  const [isBusy, setBusy] = useState(false);
  const pause = useRef<ReturnType<typeof setTimeout>>(undefined);
  const turn = useRef(0);

  /** Answers may arrive out of order. The returned function tells whether its request is still the latest. */
  const nextTurn = () => {
    // Stops a typed search that has not started yet. One already sent runs on, but its answer is
    // dropped: if it holds turn 3 and a key press makes the turn 4, isLast returns false.
    clearTimeout(pause.current);
    const own = ++turn.current;
    return () => own === turn.current;
  };
  useEffect(
    () => () => {
      clearTimeout(pause.current);
      // Makes pending answers stale, so none sets state after the drawer has closed.
      turn.current += 1;
    },
    [],
  );

  const ask = async <Answer>(question: (query: PlaceQuery) => Promise<Answer>, take: (answer?: Answer) => void) => {
    const isLast = nextTurn();
    setBusy(true);
    const answer = await question({ key: await key, language: i18n.language }).catch((failure) => {
      error({ file: 'location-drawer', functionName: 'ask' }, failure);
      return undefined;
    });
    // A stale request leaves the busy flag alone, since it now belongs to the newer one.
    if (!isLast()) return;
    setBusy(false);
    take(answer);
  };
  const suggest = (found: PlaceSuggestion[] = []) => setSuggestions(found);

  const type = (typed: string) => {
    nextTurn();
    setText(typed);
    setBusy(false);
    // Blank text clears the list at once and sends nothing.
    if (!typed.trim()) return suggest();
    pause.current = setTimeout(() => ask((query) => placesApi.search(typed, query), suggest), TYPING_PAUSE);
  };

  const searchHere = async () => {
    const isLast = nextTurn();
    setBusy(true);
    const position = await getCurrentPosition({ enableHighAccuracy: true }).catch(() => undefined);
    // The user may have typed or picked something while the position was being read. If not, ask
    // takes a further turn of its own.
    if (!isLast()) return;
    if (position) return ask((query) => placesApi.searchNearby(position, query), suggest);
    setBusy(false);
    onPositionUnknown();
  };

  const pick = ({ id }: PlaceSuggestion) => {
    // Withdraws the earlier choice, so it cannot be confirmed while the new details are loading.
    setPlace(undefined);
    return ask(
      (query) => placesApi.getDetails(id, query),
      (details) => {
        setPlace(details);
        // On failure the suggestions stay, and the user can pick again. Otherwise setText fills
        // the field directly, because type would start another search.
        if (!details?.formattedAddress) return;
        setText(details.formattedAddress);
        suggest();
      },
    );
  };

  return { text, suggestions, isBusy, chosen: isComplete(place) ? place : undefined, type, searchHere, pick };
};
