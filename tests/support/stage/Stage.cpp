/*
 * Opens the scene layer in a window of its own, loads templates into it from files or from text,
 * and finds and taps the items they show. Skin, language and layout live in objects that the whole
 * process shares, so each new Stage sets them again before it loads anything.
 */
#include "support/stage/Stage.h"

#include "core/api/ApiSettings.h"
#include "engine/scene/ContentBox.h"
#include "engine/scene/SceneManager.h"
#include "localization/MessageLibrary.h"
#include "support/Wait.h"
#include "support/stage/Screen.h"
#include "ui/Skin.h"

namespace {

constexpr int kRestMilliseconds = 350;

}  // namespace

Stage::Stage(QSize size) {
  RegisterUi();
  // The skin comes before the background colour below is asked for, because the colour depends on
  // it.
  UseSkin(VersionInfo::Skin::Skin_FluorescentBlack);
  UseLanguage(VersionInfo::Languages::Lang_en_US);
  VersionSetup::Version.UseLayout = VersionInfo::Layout::Layout_Mode1;
  Window.setColor(MessageLibrary::GetColor("background"));
  Window.resize(size);
  // The content gets its size at once, without waiting for the window's resize event.
  Window.contentItem()->setSize(size);
  SceneManager::Open(&Window);
  Window.show();
  Window.requestActivate();
}

Stage::~Stage() {
  SceneManager::UnloadScene();
  // childItems returns a copy of the list, so objects can be destroyed during the loop.
  for (QQuickItem* item : SceneManager::RootLayer()->childItems()) {
    if (SceneObject* const object = SceneObject::Of(item)) object->Destroy();
  }
  // Deletions that were put off happen here, while the window and the other members still exist.
  // Mistakes made on the way still count, because the watch is the first member and so is
  // destroyed last.
  QCoreApplication::sendPostedEvents(nullptr, QEvent::DeferredDelete);
}

void Stage::UseLanguage(VersionInfo::Languages language) {
  VersionSetup::Version.UseLanguage = language;
  VersionSetup::Version.SetUseFont();
  Globals::ApiSettings().DefaultHeaders.Set("Accept-Language", EnumExtensions::GetEnumDescription(language));
  for (const QFileInfo& table : SourceFiles("assets/texts", "*.json")) {
    QFile file(table.filePath());
    if (file.open(QIODevice::ReadOnly))
      MessageLibrary::Instance().SetDefaultStringToMessageLibrary(file.readAll());
  }
  // The library is set up only after all the tables have been handed over.
  MessageLibrary::Instance().InitializeDefaultLibrary();
}

void Stage::UseSkin(VersionInfo::Skin skin) {
  VersionSetup::Version.UseSkin = skin;
  MessageLibrary::Instance().InitializeDefaultTextColor();
  Skin::Instance().Refresh();
}

SceneObject* Stage::Load(const QString& path) {
  return Scene::Instantiate(QUrl::fromLocalFile(SourcePath(path)), SceneManager::SceneLayer());
}

SceneObject* Stage::Make(const QByteArray& qml) {
  // The QML engine remembers a folder's files, so each template gets a new folder.
  const QString folder = Data.Path(QStringLiteral("template%1").arg(++madeTemplates_));
  QDir().mkpath(folder);
  QFile file(folder + "/Made.qml");
  if (!file.open(QIODevice::WriteOnly)) throw std::runtime_error("the template can't be written");
  file.write("import QtQuick; import Scene; import Ui\n" + qml);
  file.close();
  return Load(file.fileName());
}

void Stage::Tap(const QString& name) {
  // Until their first frame all items of a row lie in its corner, so the layout is done here.
  LayOutNow(Window.contentItem());
  const QQuickItem* const item = Find(name);
  if (!item) throw std::runtime_error("nothing visible is named " + name.toStdString());
  Finger.Tap(item);
}

QImage Stage::Save(const QString& name) {
  // The condition never holds, so this is a plain pause of 350 ms.
  WaitUntil([] { return false; }, kRestMilliseconds);
  return SaveScreen(Window, name);
}

QQuickItem* Stage::FindVisible(QQuickItem* root, const QString& name) {
  // A hidden item rules out its whole branch. An item that is merely transparent or outside the
  // window still counts as visible. The search looks at a parent before its children, and goes
  // deep before it goes on to the next sibling.
  if (!root->isVisible()) return nullptr;
  if (root->objectName() == name) return root;
  for (QQuickItem* child : root->childItems()) {
    if (QQuickItem* const found = FindVisible(child, name)) return found;
  }
  return nullptr;
}
