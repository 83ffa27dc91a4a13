/*
 * Checks which events leave the service by running it on the real events repository and faking
 * only what lies below: the analytics source, the server source and the configuration. The
 * expectations therefore cover both layers, from the choice of a progress event to the payload
 * built for it. Each case gets a fresh service from `setUp`, which matters because the service
 * remembers the last position it kept.
 */
import type { IAnalyticsDataSource } from '#/Core/Data/Analytics/types';
import type { ConfigurationTree, IConfigurationRepository } from '#/Core/Frame/Contracts/configuration';
import type { IAPIHTTPDataSource } from '#/Core/Frame/Contracts/server';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { MediaLibraryEventsRepository } from '../Data/MediaLibraryEventsRepository';
import { MediaLibraryEventsService } from './MediaLibraryEventsService';

function setUp(tree: ConfigurationTree = {}) {
  const sendEvent = jest.fn(async () => {});
  const sendScreenEvent = jest.fn(async () => {});
  const logException = jest.fn(async () => {});
  const repository = new MediaLibraryEventsRepository(
    { logException } as unknown as IAPIHTTPDataSource,
    { sendEvent, sendScreenEvent } as unknown as IAnalyticsDataSource,
    { configuration: new Observable(tree) } as unknown as IConfigurationRepository,
  );
  return { service: new MediaLibraryEventsService(repository), sendEvent, sendScreenEvent, logException };
}

/** Positions in percent, of a recording of 200 seconds; a text is the id of the next recording. */
test.each<[string, (number | string)[], number[]]>([
  ['the first one only begins', [30], []],
  ['steps count from the last event', [0, 10, 19, 20, 35, 40], [20, 40]],
  ['a seek back is a step too', [60, 45, 30], [30]],
  ['both ends count', [85, 90, 100, 100, 95, 130], [100]],
  ['the beginning counts', [10, 0], [0]],
  ['another recording begins anew', [0, 'b', 50, 'a', 50, 70], [70]],
])('progress: %s', async (_, reports, sent) => {
  const { service, sendEvent } = setUp();
  let id = 'a';
  for (const report of reports) {
    // A text only switches the recording. For a number, one percent of 200 seconds is 2 seconds,
    // hence the factor. The constant 7 must not turn up in the events: their time comes from
    // `progress`.
    if (typeof report === 'string') id = report;
    else await service.sendProgressEvent({ id, duration: 200, progress: report * 2, playback_progress: 7 });
  }
  // The mock is declared without parameters, so its calls are cast before they are read.
  const events = sendEvent.mock.calls as unknown as Array<[string, string, { payload: { current_time: number } }]>;
  expect(events.map(([, name, { payload }]) => [name, payload.current_time / 2])).toEqual(
    sent.map((percent) => ['media_progress', percent]),
  );
});

test.each([undefined, 0])('a recording of length %s reports no progress', async (duration) => {
  const { service, sendEvent } = setUp();
  // Even 500 sends nothing: without a length there is no percentage to compare.
  for (const progress of [0, 50, 500]) await service.sendProgressEvent({ id: 1, duration, progress });
  expect(sendEvent).not.toHaveBeenCalled();
});

test('the server hears what was done with which recording', async () => {
  const { service, sendEvent, sendScreenEvent } = setUp({ brand_name: 'Lumet', meta_properties: { share: {} } });
  // `playback_progress` arrives as `current_time`: 12 here, and 0 for recording 7, whose other
  // absent fields fall back to empty values as well.
  const media = { id: 602, title: 'Rain', duration: 90, playback_progress: 12, favourite: true };
  await service.sendLikeMediaEvent(media);
  await service.sendPauseEvent({ id: 7 });
  await service.sendMediaScreenEvent({ id: 7 });
  const payload = { is_live: false, start_minimized: false };
  expect(sendEvent.mock.calls).toEqual([
    [
      'media_library',
      'media_like',
      {
        resource_type: 'media',
        resource_id: 602,
        payload: { ...payload, title: 'Rain', duration: 90, current_time: 12, is_favourite: true },
      },
    ],
    [
      'media_library',
      'media_pause',
      {
        resource_type: 'media',
        resource_id: 7,
        payload: { ...payload, title: '', duration: 0, current_time: 0, is_favourite: false },
      },
    ],
  ]);
  // With no title the text after the brand name stays empty, and the separator remains.
  expect(sendScreenEvent).toHaveBeenCalledWith({ route: 'media', data: { id: 7, title: '' }, title: 'Lumet - ' });
});

test.each([
  [602, 'media/602'],
  [undefined, 'media'],
])('a failure with recording %s is reported under %s', (id, path) => {
  const { service, logException } = setUp();
  // The code of the error becomes both `exception` and `body.error.code`, while its message
  // travels separately.
  service.sendMediaException(Object.assign(new Error('No space'), { code: 'FULL' }), id);
  const body = { error: { code: 'FULL' } };
  expect(logException).toHaveBeenCalledWith({ path, exception: 'FULL', message: 'No space', body });
});
