export function alertBox(title: string, message: string): void {
  window.alert(`${title}\n\n${message}`);
}

export function confirmBox(title: string, message: string, onConfirm: () => void): void {
  if (window.confirm(`${title}\n\n${message}`)) onConfirm();
}
