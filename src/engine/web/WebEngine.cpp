#include "engine/web/WebEngine.h"

#include <unistd.h>

#include <QCoreApplication>
#include <QLibrary>

void WebEngine::Prepare() {
  // The engine insists on it, also where everything is drawn in software.
  QCoreApplication::setAttribute(Qt::AA_ShareOpenGLContexts);
  // The engine's sandbox refuses to run as root.
  if (geteuid() == 0) qputenv("QTWEBENGINE_DISABLE_SANDBOX", "1");
}

WebEngine& WebEngine::Instance() {
  static WebEngine* const engine = [] {
    QLibrary library(QCoreApplication::applicationDirPath() + "/libweb_engine");
    const auto create = reinterpret_cast<WebEngine* (*)()>(library.resolve("CreateWebEngine"));
    if (!create) throw std::runtime_error(library.errorString().toStdString());
    return create();
  }();
  return *engine;
}
