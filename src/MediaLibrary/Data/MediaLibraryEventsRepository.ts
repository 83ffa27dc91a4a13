import { IAnalyticsDataSourceType, type IAnalyticsDataSource } from '#/Core/Data/Analytics/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import { IConfigurationRepositoryType, type IConfigurationRepository } from '#/Core/Frame/Contracts/configuration';
import { IAPIHTTPDataSourceType, type ExceptionLog, type IAPIHTTPDataSource } from '#/Core/Frame/Contracts/server';
import { MediaLibraryConfig } from '../MediaLibraryConfig';
import type { MediaId, MediaItem } from '../types';
import type { IMediaLibraryEventsRepository, MediaEventName } from './types';

@injectable({
  type: 'singleton',
  dependencies: [IAPIHTTPDataSourceType, IAnalyticsDataSourceType, IConfigurationRepositoryType],
})
export class MediaLibraryEventsRepository implements IMediaLibraryEventsRepository {
  constructor(
    private readonly api: IAPIHTTPDataSource,
    private readonly analytics: IAnalyticsDataSource,
    private readonly configuration: IConfigurationRepository,
  ) {}

  sendMediaEvent(name: MediaEventName, { media }: { media: MediaItem }): Promise<void> {
    const payload = {
      title: media.title || '',
      duration: media.duration || 0,
      current_time: media.playback_progress || 0,
      is_favourite: !!media.favourite,
      is_live: !!media.live_playback,
      start_minimized: !!media.start_minimized,
    };
    const data = { resource_type: 'media', resource_id: media.id, payload };
    return this.analytics.sendEvent(MediaLibraryConfig.moduleName, name, data);
  }

  sendMediaScreenEvent({ id, title = '' }: MediaItem): Promise<void> {
    const { meta_properties, brand_name } = this.configuration.configuration.value;
    const business = meta_properties?.share?.title || brand_name || '';
    return this.analytics.sendScreenEvent({ route: 'media', data: { id, title }, title: `${business} - ${title}` });
  }

  sendMediaException(error: Error & { code?: unknown }, id?: MediaId): Promise<unknown> {
    return this.api.logException({
      path: id === undefined ? 'media' : `media/${id}`,
      exception: error.code as ExceptionLog['exception'],
      message: error.message,
      body: { error: Object.assign({}, error) },
    });
  }
}
