/*
 * Checks the link builders against addresses put together from the same settings, so that the
 * table tests the choice of page and language and not the host names. The rows cover fallbacks as
 * well as direct hits. The links are built with the table, before a test body runs.
 */
import { settings } from '../platform/settings';
import { getContactUsLink, getDocsLink, getSparePartsLink, getSupportLink } from './externalLinks';

const { mainSite, documentationSite, appSupportPage, sparePartsPage } = settings.makerPages;

test.each([
  {
    label: 'documentation that lacks a language of the app',
    link: getDocsLink('sk'),
    page: `${documentationSite}/en`,
  },
  { label: 'documentation in a language that the app lacks', link: getDocsLink('hu'), page: `${documentationSite}/hu` },
  { label: 'the Dutch contact page', link: getContactUsLink('nl'), page: `${mainSite}/be/nl/ondersteuning` },
  { label: 'a contact page of no country', link: getContactUsLink(''), page: `${mainSite}/global/en/contact-us` },
  { label: "the app's own support", link: getSupportLink('it', true), page: appSupportPage },
  { label: 'spare parts', link: getSparePartsLink('it'), page: `${sparePartsPage}it` },
])('the link to $label', ({ link, page }) => {
  expect(link).toBe(page);
});
