/*
 * Speaks the server's side of the WebSocket protocol on a TCP socket that the HTTP server hands
 * over. Accept answers the handshake and leaves a callback that wraps the socket; from then on,
 * incoming bytes gather in unread_ and are taken off frame by frame. Closing takes effect once,
 * and afterwards frames are neither read nor sent.
 */
#include "push/PushSocket.h"

#include <QCryptographicHash>
#include <QtEndian>

namespace {

enum Opcode { TextFrame = 1, CloseFrame = 8, PingFrame = 9, PongFrame = 10 };

constexpr int kBroken = 1006;
constexpr int kTooLong = 1009;
// A frame's first length byte from which on a longer length field follows.
constexpr int kShortLength = 126;

template <class Whole>
QByteArray BigEndian(Whole number) {
  QByteArray bytes(sizeof number, 0);
  qToBigEndian(number, bytes.data());
  return bytes;
}

}  // namespace

HttpReply PushSocket::Accept(const HttpRequest& request, std::function<void(PushSocket*)> opened) {
  const QByteArray key = request.Headers.Get("Sec-WebSocket-Key");
  if (key.isEmpty()) return HttpReply::Text(400, "text/plain", "this is a WebSocket");
  // The WebSocket standard fixes this text. The client computes the same hash from its key and
  // gives up the connection if the two differ.
  const QByteArray proof =
      QCryptographicHash::hash(key + "258EAFA5-E914-47DA-95CA-C5AB0DC85B11", QCryptographicHash::Sha1);
  HttpReply reply{
      101, {{"Upgrade", "websocket"}, {"Connection", "Upgrade"}, {"Sec-WebSocket-Accept", proof.toBase64()}}};
  reply.TakeOver = [opened = std::move(opened)](QTcpSocket* socket) { opened(new PushSocket(socket)); };
  return reply;
}

PushSocket::PushSocket(QTcpSocket* socket) : QObject(socket), socket_(socket) {
  connect(socket, &QTcpSocket::readyRead, this, [this] {
    // One signal may bring part of a frame or several frames. The loop takes the complete ones,
    // and the rest waits for the next signal.
    unread_ += socket_->readAll();
    while (isOpen_ && TakeFrame()) continue;
  });
  connect(socket, &QTcpSocket::disconnected, this, [this] { isOpen_ = false; });
}

// Returns false while the frame is incomplete, and leaves its bytes in place. A client must mask
// its frames, so the layout is two head bytes, four mask bytes and the payload: 5 bytes of payload
// make a frame of 11.
bool PushSocket::TakeFrame() {
  constexpr int kMaskAt = 2, kPayloadAt = 6;
  if (unread_.size() < kPayloadAt) return false;
  const int opcode = unread_[0] & 0x0f;
  const int length = unread_[1] & 0x7f;
  // A client has nothing to say that needs a longer frame.
  if (length >= kShortLength) return Close(kTooLong), false;
  if (unread_.size() < kPayloadAt + length) return false;
  QByteArray payload = unread_.mid(kPayloadAt, length);
  for (int i = 0; i < length; ++i) payload[i] = static_cast<char>(payload[i] ^ unread_[kMaskAt + i % 4]);
  unread_.remove(0, kPayloadAt + length);

  if (opcode == PingFrame) {
    ++pings_;
    WriteFrame(PongFrame, payload);
  } else if (opcode == CloseFrame) {
    // A close frame may begin with a status of two bytes, which is sent back; without one the
    // answer is 1000, a normal end.
    Close(length >= 2 ? qFromBigEndian<quint16>(payload.data()) : 1000);
  }
  return true;
}

void PushSocket::Send(const QByteArray& text) {
  if (isOpen_) WriteFrame(TextFrame, text);
}

void PushSocket::Close(int status) {
  // The flag falls before anything is written, so a second call does nothing.
  if (!std::exchange(isOpen_, false)) return;
  if (status != kBroken) WriteFrame(CloseFrame, BigEndian<quint16>(status));
  socket_->disconnectFromHost();
}

void PushSocket::WriteFrame(int opcode, const QByteArray& payload) {
  // The high bit marks a message that is complete in this one frame.
  QByteArray head(1, static_cast<char>(0x80 | opcode));
  if (payload.size() < kShortLength) {
    head += static_cast<char>(payload.size());
  } else if (payload.size() <= 0xffff) {
    // From 126 bytes on, the first length byte only tells the size of the field that follows. A
    // payload of 300 bytes is announced by 126, 1, 44.
    head += static_cast<char>(kShortLength) + BigEndian<quint16>(payload.size());
  } else {
    head += static_cast<char>(kShortLength + 1) + BigEndian<quint64>(payload.size());
  }
  socket_->write(head + payload);
}
