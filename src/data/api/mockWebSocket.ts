/** Mock of `WebSocket`. The test triggers its events. */
export class MockWebSocket {
  static OPEN = 1;
  static all: MockWebSocket[] = [];
  readyState = 0;
  sent: string[] = [];
  onopen?: () => void;
  onmessage?: (event: { data: string }) => void;
  onclose?: () => void;
  constructor(readonly address: string) {
    MockWebSocket.all.push(this);
  }
  open() {
    this.readyState = 1;
    this.onopen?.();
  }
  send = (text: string) => void this.sent.push(text);
  /** Doesn't call `onclose`, because a real socket doesn't do so immediately either. */
  close = () => {
    this.readyState = 2;
  };
}
