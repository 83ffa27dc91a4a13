import { file } from './files';

/** What phones show at the first questions of a booking: the configuration holds it as the text of a record. */
export const bannerOf = (title: string, sub_title: string): string =>
  JSON.stringify({
    banners_configuration: [
      {
        id: 1,
        visible: true,
        show_on: { position: ['configurator'], section: ['body'] },
        publishing_condition: { from_date: '2020-01-01', to_date: '2100-01-01', device_type: ['mobile'] },
        content: { title, sub_title, image_url: file('tea.svg') },
      },
    ],
  });
