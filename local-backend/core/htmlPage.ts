/*
 * Wraps a title and content in a whole HTML page and returns it as a response. The `html` tag
 * escapes plain texts but keeps what it has made itself, so callers build their content with the
 * same tag, exported again here.
 */
import { html, raw } from 'hono/html';

export { html };

const STYLE = `
  body { font: 17px system-ui, sans-serif; color: #1f2229; max-width: 360px; margin: 48px auto; padding: 0 16px }
  label { display: block; margin: 16px 0 }
  input, button { font: inherit; box-sizing: border-box; width: 100%; padding: 14px; border: 1px solid #8a8f97; border-radius: 12px }
  button { background: #1f2229; color: #fff; border: 0 }
  [role=alert] { color: #d0021b }
`;

/** A page for people, who meet it in a browser outside the app. */
export async function htmlPage(title: string, content: ReturnType<typeof html>, style = STYLE) {
  // The style goes in through `raw`, for escaping would spoil quotes in CSS.
  const page = await html`<!doctype html>
    <html lang="ru">
      <head>
        <meta charset="utf-8" />
        <meta name="viewport" content="width=device-width" />
        <title>${title}</title>
        <style>${raw(style)}</style>
      </head>
      <body><h1>${title}</h1>${content}</body>
    </html>`;
  return new Response(String(page), { headers: { 'content-type': 'text/html; charset=utf-8' } });
}
