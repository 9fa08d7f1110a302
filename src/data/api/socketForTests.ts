/** Takes the place of `WebSocket`, and does only what the test tells it to. */
export class SocketForTests {
  static OPEN = 1;
  static all: SocketForTests[] = [];
  readyState = 0;
  sent: string[] = [];
  onopen?: () => void;
  onmessage?: (event: { data: string }) => void;
  onclose?: () => void;
  constructor(readonly address: string) {
    SocketForTests.all.push(this);
  }
  open() {
    this.readyState = 1;
    this.onopen?.();
  }
  send = (text: string) => void this.sent.push(text);
  /** Browsers and phones tell of it later. */
  close = () => {
    this.readyState = 2;
  };
}
