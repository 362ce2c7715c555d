export function alertBox(title: string, message: string): void {
  window.alert(`${title}\n\n${message}`);
}
