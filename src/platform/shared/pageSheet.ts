const STYLE = `
  .page-sheet {
    box-sizing: border-box; width: 100%; height: calc(100% - 12px); max-width: none; max-height: none;
    margin: 12px 0 0; padding: 0; border: 0; border-radius: 12px 12px 0 0; overflow: hidden;
    font: 15px system-ui, sans-serif; color: #1f2229; background: #fff;
  }
  .page-sheet[open] { display: flex; flex-direction: column }
  .page-sheet::backdrop { background: rgba(0, 0, 0, 0.44) }
  .page-sheet header { display: flex; align-items: center; padding-right: 16px; background: #f5f5fa }
  .page-sheet button {
    min-height: 48px; padding: 0 16px; border: 0; background: none; color: inherit; font: inherit;
    font-weight: 600; cursor: pointer;
  }
  .page-sheet span { flex: 1; overflow: hidden; text-align: right; text-overflow: ellipsis }
  .page-sheet iframe { flex: 1; border: 0 }
`;

export function element<Name extends keyof HTMLElementTagNameMap>(
  name: Name,
  properties: Partial<HTMLElementTagNameMap[Name]>,
  ...children: HTMLElement[]
) {
  const created = Object.assign(document.createElement(name), properties);
  created.append(...children);
  return created;
}

/**
 * What a phone's own browser is to a sign-in, for the app in a browser: another server's page in a
 * sheet over the app, until it leads to the return address. That address as it came; nothing when
 * the user closes the sheet. Unlike a new window, no browser blocks it.
 */
export const showPageInSheet = (address: string, returnAddress: string) =>
  new Promise<string | null>((resolve) => {
    const frame = element('iframe', { title: 'Страница входа', src: address });
    const closeButton = element('button', { type: 'button', textContent: 'Закрыть' });
    const host = element('span', { textContent: new URL(address).host });
    const sheet = element(
      'dialog',
      { className: 'page-sheet', ariaLabel: 'Вход через браузер' },
      element('style', { textContent: STYLE }),
      element('header', {}, closeButton, host),
      frame,
    );
    closeButton.addEventListener('click', () => sheet.close());
    frame.addEventListener('load', () => {
      // A page of another address is not ours to see.
      const page = frame.contentDocument;
      if (page?.location.href.startsWith(`${returnAddress}?`)) sheet.close(page.location.href);
      // In a window of its own the page would do this by itself.
      else page?.querySelector<HTMLElement>('[autofocus]')?.focus();
    });
    sheet.addEventListener('close', () => {
      sheet.remove();
      resolve(sheet.returnValue || null);
    });
    document.body.append(sheet);
    sheet.showModal();
  });
