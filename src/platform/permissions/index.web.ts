import { standIn } from '../shared/standIn';
import type { PermissionAnswer, Permissions } from './index';

interface Permission {
  /** What the system says before it asks. */
  state: PermissionAnswer;
  /** What the user says when asked. */
  answer: PermissionAnswer;
}

declare module '../shared/standIn' {
  interface PhoneControls {
    permissions: { camera: Permission; storage: Permission };
  }
}

const controls = standIn('permissions', {
  camera: { state: 'denied', answer: 'granted' },
  storage: { state: 'denied', answer: 'granted' },
});

/** Like a phone: only a permission that was merely not given yet is asked for. */
function request(permission: Permission) {
  if (permission.state === 'denied') permission.state = permission.answer;
  return permission.state;
}

export const permissions: Permissions = {
  checkCamera: async () => controls.camera.state,
  requestCamera: async () => request(controls.camera),
  requestStorage: async () => request(controls.storage),
};
