/*
 * Starts an Xvfb process and plays the parts of desktop and window manager for it over xcb. The
 * constructor opens a connection that stays open and owns the desktop's settings; the free
 * functions each open a short one to the default display, so DISPLAY must name the right server by
 * then. xcb only queues messages, so each job ends by asking for an atom: waiting for that reply
 * sends the queue and lets the server work through it before the connection closes.
 */
#include "support/servers/XServer.h"

#include <xcb/xcb.h>

#include "support/servers/ChildProcess.h"

namespace {

using Connection = std::shared_ptr<xcb_connection_t>;

Connection Connect(const QByteArray& display = {}) {
  return {xcb_connect(display.isEmpty() ? nullptr : display.constData(), nullptr), xcb_disconnect};
}

// The number of a name on the display. The reply also tells that the display has read all earlier messages.
xcb_atom_t Atom(const Connection& connection, std::string_view name) {
  // The name needs no closing zero, because its length goes with it. With false the display
  // creates an atom that is new to it, so an unknown name still gets a reply.
  const auto asked =
      xcb_intern_atom(connection.get(), false, static_cast<uint16_t>(name.size()), name.data());
  const std::unique_ptr<xcb_intern_atom_reply_t, decltype(&std::free)> reply(
      xcb_intern_atom_reply(connection.get(), asked, nullptr), std::free);
  if (!reply) throw std::runtime_error("the display doesn't answer");
  return reply->atom;
}

xcb_atom_t Settings(const Connection& connection) {
  return Atom(connection, "_XSETTINGS_S0");
}

Connection OpenDesktop(const QString& display) {
  const Connection desktop = Connect(display.toLatin1());
  const xcb_window_t window = xcb_generate_id(desktop.get());
  const xcb_window_t root = xcb_setup_roots_iterator(xcb_get_setup(desktop.get())).data->root;
  xcb_create_window(desktop.get(), 0, window, root, 0, 0, 1, 1, 0, XCB_WINDOW_CLASS_INPUT_ONLY,
                    XCB_COPY_FROM_PARENT, 0, nullptr);
  // The server takes the selection away when its owner's connection closes, so the caller must
  // keep the connection. SetDesktopScale finds the window through this selection.
  xcb_set_selection_owner(desktop.get(), window, Settings(desktop), XCB_CURRENT_TIME);
  Settings(desktop);
  return desktop;
}

}  // namespace

XServer::XServer(const QString& size) {
  process_.setProcessChannelMode(QProcess::ForwardedErrorChannel);
  // With -displayfd 1 Xvfb picks a free display number and writes it to standard output once it is
  // ready. The size "1280x1000" becomes the screen "1280x1000x24", with 24 bits of colour depth.
  StartChild(process_, "Xvfb", {"-displayfd", "1", "-screen", "0", size + "x24", "-nolisten", "tcp"});
  while (!process_.canReadLine() && process_.waitForReadyRead(20'000)) continue;
  // The line "99" gives the name ":99". If Xvfb ended or stayed silent for 20 seconds the line is
  // empty, and the lone colon fails the check below.
  name_ = ':' + QString::fromLatin1(process_.readLine().trimmed());
  if (name_.size() < 2) throw std::runtime_error("Xvfb did not start");
  desktop_ = OpenDesktop(name_);
}

XServer::~XServer() {
  // Members live on until this body has ended, so without the reset the connection would still be
  // open when its server goes.
  desktop_.reset();
  process_.terminate();
  process_.waitForFinished(10'000);
}

void AskToClose(const QWindow& window) {
  const Connection manager = Connect();
  xcb_client_message_event_t event{};
  event.response_type = XCB_CLIENT_MESSAGE;
  event.format = 32;
  event.window = static_cast<xcb_window_t>(window.winId());
  event.type = Atom(manager, "WM_PROTOCOLS");
  event.data.data32[0] = Atom(manager, "WM_DELETE_WINDOW");
  // With an empty event mask the event goes to the client that created the window.
  xcb_send_event(manager.get(), false, event.window, XCB_EVENT_MASK_NO_EVENT,
                 reinterpret_cast<const char*>(&event));
  Atom(manager, "WM_PROTOCOLS");
}

void SetMinimised(const QWindow& window, bool isMinimised) {
  constexpr uint32_t kNormal = 1, kIconic = 3;
  const Connection manager = Connect();
  const auto id = static_cast<xcb_window_t>(window.winId());
  const xcb_atom_t kind = Atom(manager, "WM_STATE");
  const uint32_t state[] = {isMinimised ? kIconic : kNormal, XCB_WINDOW_NONE};
  isMinimised ? xcb_unmap_window(manager.get(), id) : xcb_map_window(manager.get(), id);
  xcb_change_property(manager.get(), XCB_PROP_MODE_REPLACE, id, kind, kind, 32, std::size(state), state);
  Atom(manager, "WM_STATE");
}

void SetDesktopScale(int percent) {
  const Connection desktop = Connect();
  const std::unique_ptr<xcb_get_selection_owner_reply_t, decltype(&std::free)> owner(
      xcb_get_selection_owner_reply(desktop.get(), xcb_get_selection_owner(desktop.get(), Settings(desktop)),
                                    nullptr),
      std::free);
  if (!owner) throw std::runtime_error("the display has no desktop");
  static uint32_t serial = 0;
  // The fields fill 32 bytes without gaps: the name's 7 characters and its closing zero end at
  // byte 24, where the next four-byte field may begin. Fields are initialised in order, so
  // ChangedAt gets the serial that Serial has just raised.
  struct {
    uint32_t ByteOrder = 0;  // the lowest byte comes first
    uint32_t Serial = ++serial;
    uint32_t Settings = 1;
    uint8_t Kind[2] = {0, 0};  // the setting is a number
    uint16_t NameLength = 7;
    char Name[8] = "Xft/DPI";
    uint32_t ChangedAt = serial;
    int32_t Value = 0;
  } settings;
  // The value counts 1024ths of a dot per inch, and 96 dots are 100 percent. So 150 percent gives
  // 147456, which is 144 dots. Multiplying before dividing keeps the fraction.
  settings.Value = 96 * 1024 * percent / 100;
  const xcb_atom_t kind = Atom(desktop, "_XSETTINGS_SETTINGS");
  xcb_change_property(desktop.get(), XCB_PROP_MODE_REPLACE, owner->owner, kind, kind, 8, sizeof settings,
                      &settings);
  Atom(desktop, "_XSETTINGS_SETTINGS");
}
