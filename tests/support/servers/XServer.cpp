#include "support/servers/XServer.h"

#include <xcb/xcb.h>

#include "support/servers/ChildProcess.h"

XServer::XServer(const QString& size) {
  process_.setProcessChannelMode(QProcess::ForwardedErrorChannel);
  StartChild(process_, "Xvfb", {"-displayfd", "1", "-screen", "0", size + "x24", "-nolisten", "tcp"});
  while (!process_.canReadLine() && process_.waitForReadyRead(20'000)) continue;
  name_ = ':' + QString::fromLatin1(process_.readLine().trimmed());
  if (name_.size() < 2) throw std::runtime_error("Xvfb did not start");
}

XServer::~XServer() {
  process_.terminate();
  process_.waitForFinished(10'000);
}

void AskToClose(const QWindow& window) {
  const std::unique_ptr<xcb_connection_t, decltype(&xcb_disconnect)> manager(xcb_connect(nullptr, nullptr),
                                                                             xcb_disconnect);
  const auto atom = [&](std::string_view name) {
    const auto asked = xcb_intern_atom(manager.get(), true, static_cast<uint16_t>(name.size()), name.data());
    const std::unique_ptr<xcb_intern_atom_reply_t, decltype(&std::free)> reply(
        xcb_intern_atom_reply(manager.get(), asked, nullptr), std::free);
    if (!reply) throw std::runtime_error("the display doesn't answer");
    return reply->atom;
  };
  xcb_client_message_event_t event{};
  event.response_type = XCB_CLIENT_MESSAGE;
  event.format = 32;
  event.window = static_cast<xcb_window_t>(window.winId());
  event.type = atom("WM_PROTOCOLS");
  event.data.data32[0] = atom("WM_DELETE_WINDOW");
  xcb_send_event(manager.get(), false, event.window, XCB_EVENT_MASK_NO_EVENT,
                 reinterpret_cast<const char*>(&event));
  atom("WM_PROTOCOLS");  // its answer says that the server has read the event
}
