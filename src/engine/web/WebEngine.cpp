#include "engine/web/WebEngine.h"

#include <unistd.h>

#include <QCoreApplication>
#include <QLibrary>
#include <QOffscreenSurface>
#include <QOpenGLContext>
#include <QOpenGLFunctions>

namespace {

constexpr char kFlags[] = "QTWEBENGINE_CHROMIUM_FLAGS";
// Flags that give pages WebGL where OpenGL is drawn in software, and have all else drawn without it there.
// Each of the first two is what some version of Qt needs for it. Textures with anisotropic filtering, as 3D
// games ask for them, would take some drivers minutes to draw.
constexpr char kWebGLInSoftware[] =
    " --enable-webgl-software-rendering --use-gl=desktop --ignore-gpu-blocklist --disable-gpu-compositing"
    " --disable-gpu-rasterization --disable-accelerated-2d-canvas"
    " --disable-gl-extensions=GL_EXT_texture_filter_anisotropic";

}  // namespace

bool WebEngine::IsOpenGLInSoftware() {
  QOpenGLContext* const context = QOpenGLContext::globalShareContext();
  if (!context || !context->isValid()) return false;
  QOffscreenSurface surface;
  surface.create();
  if (!context->makeCurrent(&surface)) return false;
  const QByteArray renderer(reinterpret_cast<const char*>(context->functions()->glGetString(GL_RENDERER)));
  context->doneCurrent();
  return renderer.contains("llvmpipe") || renderer.contains("softpipe");
}

void WebEngine::Prepare() {
  // The variable is added now, because later that could move the environment under the threads that read it.
  if (!qEnvironmentVariableIsSet(kFlags)) qputenv(kFlags, "");
  // The engine insists on this attribute, also where everything is drawn in software.
  QCoreApplication::setAttribute(Qt::AA_ShareOpenGLContexts);
  // The engine's sandbox refuses to run as root.
  if (geteuid() == 0) qputenv("QTWEBENGINE_DISABLE_SANDBOX", "1");
}

WebEngine& WebEngine::Instance() {
  static WebEngine* const engine = [] {
    // A graphics card whose driver the engine distrusts stays refused.
    if (IsOpenGLInSoftware()) qputenv(kFlags, qgetenv(kFlags) + kWebGLInSoftware);
    QLibrary library(QCoreApplication::applicationDirPath() + "/libweb_engine");
    const auto create = reinterpret_cast<WebEngine* (*)()>(library.resolve("CreateWebEngine"));
    if (!create) throw std::runtime_error(library.errorString().toStdString());
    return create();
  }();
  return *engine;
}
