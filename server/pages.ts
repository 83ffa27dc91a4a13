import { Hono } from 'hono';
import { html } from 'hono/html';
import { inGerman } from './api/language';
import { pages } from './seed/pages';

/** Web pages that the application shows within its own screens. */
export function studioPages(): Hono {
  return new Hono().on('GET', ['/pages/:name', '/pages/de/:name'], (c) => {
    const name = c.req.param('name');
    const page = Object.hasOwn(pages, name) ? pages[name] : undefined;
    if (!page) return c.notFound();
    const isGerman = c.req.path.startsWith('/pages/de/');
    const say = isGerman ? inGerman : String;
    return c.html(
      html`<!doctype html>
        <html lang="${isGerman ? 'de' : 'en'}">
          <meta charset="utf-8" />
          <meta name="viewport" content="width=device-width" />
          <title>${say(page.title)} · Lumet</title>
          <style>
            @font-face {
              font-family: Montserrat;
              src: url(/files/fonts/Montserrat-Regular.otf);
            }
            @font-face {
              font-family: Montserrat;
              font-weight: bold;
              src: url(/files/fonts/Montserrat-Bold.otf);
            }
            body {
              max-width: 40rem;
              margin: 0;
              padding: 10px;
              font:
                1rem/1.6 Montserrat,
                system-ui,
                sans-serif;
              color: #2b2233;
              background: #fbf9f5;
            }
            h1 {
              font-size: 1.5rem;
              color: #3c0e5b;
            }
          </style>
          <h1>${say(page.title)}</h1>
          ${page.paragraphs.map((paragraph) => html`<p>${say(paragraph)}</p>`)}
        </html>`,
    );
  });
}
