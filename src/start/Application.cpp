#include "start/Application.h"

#include <QGuiApplication>
#include <QIcon>
#include <QOpenGLContext>
#include <QPainter>

#include "app/UIGlobal.h"
#include "app/sound/BgmAssetsController.h"
#include "core/assets/AddressableLoader.h"
#include "core/log/LogManager.h"
#include "engine/Heap.h"
#include "engine/Workers.h"
#include "engine/scene/PictureDecoding.h"
#include "engine/scene/SceneManager.h"
#include "engine/storage/AtomicFile.h"
#include "engine/storage/Paths.h"
#include "engine/storage/Preferences.h"
#include "engine/web/WebEngine.h"
#include "localization/MessageLibrary.h"
#include "start/APKUpdater.h"
#include "start/ApplicationVersion.h"
#include "start/LanguageChoice.h"
#include "start/LoadDirect.h"
#include "start/ScreenFit.h"
#include "start/ScreenRecorder.h"
#include "ui/Skin.h"

namespace {

constexpr QSize kWindowSize{390, 844};
constexpr QSize kSmallestWindow{360, 640};
constexpr int kEndPatienceMilliseconds = 3000;

// The asset hosts of a build whose settings name none: those of the sandbox.
const QStringList kBuiltInAssetHosts = {"http://127.0.0.1:8787/asset-host-1/",
                                        "http://127.0.0.1:8787/asset-host-2/",
                                        "http://127.0.0.1:8787/asset-host-3/"};

// The first part of the logo, up to a gap, if that is wide enough to stand for the whole. A panel shows the
// icon in a small square, where the whole logo would be a smudge.
QImage EmblemOf(const QImage& logo) {
  const auto isEmpty = [&](int x) {
    for (int y = 0; y < logo.height(); ++y) {
      if (logo.pixelColor(x, y).alphaF() > 0.1) return false;
    }
    return true;
  };
  int begin = 0;
  while (begin < logo.width() && isEmpty(begin)) ++begin;
  int end = begin;
  while (end < logo.width() && !isEmpty(end)) ++end;
  const bool isEmblem = 2 * (end - begin) > logo.height();
  return isEmblem ? logo.copy(begin, 0, end - begin, logo.height()) : logo;
}

QIcon Icon() {
  const QImage emblem = EmblemOf(QImage(Paths::Shipped() + "/app_logo.png"));
  const int side = std::max(emblem.width(), emblem.height());
  if (side == 0) return {};
  QPixmap icon(side, side);
  icon.fill(Qt::transparent);
  QPainter(&icon).drawImage((side - emblem.width()) / 2, (side - emblem.height()) / 2, emblem);
  return icon;
}

}  // namespace

void Application::PrepareProcess() {
  Heap::Prepare();
  // Most functions of the templates run only a few times: compiling them costs more time than it saves.
  qputenv("QV4_JIT_CALL_THRESHOLD", "100");
  // QML doesn't check the templates in its disk cache, and crashes on one that a full disk has cut off.
  qputenv("QML_DISABLE_DISK_CACHE", "1");
  QCoreApplication::setApplicationName(QStringLiteral("PlayerClient"));
  QCoreApplication::setApplicationVersion(QLatin1String(kApplicationVersion));
  WebEngine::Prepare();
}

Application::Application(const QStringList& arguments) {
  Paths::ReadArguments(arguments);
  RemoveSportsPage();
  APKUpdater::RemoveOldPackages();
  LogManager::Instance().SetWriteLogLevel(LogManager::Level::Error);
  LogManager::Instance().Init();
  AddressableLoader::SetBuiltInHosts(kBuiltInAssetHosts);
  AddressableLoader::SetInternalIdTransform();

  LanguageChoice::LoadBuildConfigData();  // the first frame wears the build's skin
  RegisterUi();
  OpenWindow();
  if (!Paths::Screens().isEmpty()) new ScreenRecorder(&Window(), Paths::Screens());
  UIGlobal::Instance();
  SceneManager::LoadScene(UIGlobal::BuiltInTemplate("Start"));
  window_->show();
}

void Application::OpenWindow() {
  // Where OpenGL is drawn in software, its driver crashes when two threads use it at once. There the window
  // does without, and leaves it to games. So it does where there is none.
  const QOpenGLContext* const openGL = QOpenGLContext::globalShareContext();
  const bool hasOpenGL = openGL && openGL->isValid();
  if (qEnvironmentVariableIsEmpty("QT_QUICK_BACKEND") && (!hasOpenGL || WebEngine::IsOpenGLInSoftware()))
    QQuickWindow::setSceneGraphBackend(QStringLiteral("software"));
  window_.emplace();
  // Without a graphics card no display paces the frames, so they are held to 60 a second. Qt knows only after
  // the window was made whether there is a card, and reads this setting with the first frame.
  if (QQuickWindow::sceneGraphBackend() == u"software") qputenv("QT_QPA_UPDATE_IDLE_TIME", "16");
  window_->setColor(MessageLibrary::GetColor("background"));
  window_->setTitle(Preferences::GetString(LoadDirect::LAST_SITE_NAME));
  window_->setIcon(Icon());
  window_->setMinimumSize(kSmallestWindow);
  window_->resize(kWindowSize);
  new ScreenFit(&Window());
  window_->contentItem()->setSize(window_->size());
  SceneManager::Open(&Window());
  QObject::connect(&Window(), &QWindow::visibilityChanged,
                   [] { BgmAssetsController::Instance().FollowMusicSwitch(); });
}

Application::~Application() {
  const DecodingHalt halt;
  SceneManager::UnloadScene();
  if (UIGlobal* const root = UIGlobal::Existing()) root->Destroy();
  QCoreApplication::sendPostedEvents(nullptr, QEvent::DeferredDelete);
  Preferences::Save();
  if (!WaitForWorkers(kEndPatienceMilliseconds)) Console::Error(QStringLiteral("a worker hangs"));
  AtomicFile::Finish();
  LogManager::Instance().Stop();
}
