import { registerRootComponent } from 'expo';
import { KitPage } from './KitPage';

const PHONE = { width: 390, height: 844 };

// On a wide screen the page shows itself in a frame of a phone's size, so that it measures like one.
if (window.innerWidth > 600) {
  const phone = document.createElement('iframe');
  phone.src = location.href;
  phone.width = String(PHONE.width);
  phone.height = String(PHONE.height);
  phone.style.cssText = 'display: block; margin: 20px auto; border: 1px solid #ccc';
  document.body.replaceChildren(phone);
  document.documentElement.style.overflow = 'auto';
} else {
  registerRootComponent(KitPage);
}
