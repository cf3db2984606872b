/*
 * Turns QML templates into living objects. Both forms of Instantiate end in Create: one brings a
 * component compiled from an address and kept for the whole run, the other the component that lies
 * inside another template. The engine is built at first use and registers the item types before it
 * can compile a template that imports them.
 */
#include "engine/scene/Scene.h"

#include <QQmlComponent>
#include <QQmlContext>
#include <map>

#include "engine/scene/ButtonItem.h"
#include "engine/scene/CanvasItem.h"
#include "engine/scene/ItemRegistry.h"
#include "engine/scene/TextFieldItem.h"
#include "engine/scene/TextItem.h"

REGISTER_ITEM(SceneObject, "SceneObject");
REGISTER_ITEM(CanvasItem, "CanvasObject");
REGISTER_ITEM(TemplateItem, "Template");
REGISTER_ITEM(TextItem, "TextItem");
REGISTER_ITEM(ButtonItem, "ButtonItem");

namespace {

constexpr int kNewestRevision = 254;

// Compiled templates by address, for windows and rows that are made again and again.
std::map<QUrl, std::unique_ptr<QQmlComponent>>& Compiled() {
  // Never deleted, so that no component is destroyed among the statics at exit, when the
  // application object may be gone.
  static auto* const compiled = new std::map<QUrl, std::unique_ptr<QQmlComponent>>;
  return *compiled;
}

SceneObject* Create(QQmlComponent& component, QQmlContext* context, QQuickItem* parent) {
  if (!component.isReady())
    throw std::runtime_error("a template failed: " + component.errorString().toStdString());
  std::unique_ptr<QObject> made(component.beginCreate(context));
  auto* const object = qobject_cast<SceneObject*>(made.get());
  if (!object) {
    // Qt wants each beginCreate closed by completeCreate, even for an object that is thrown away
    // at once.
    if (made) component.completeCreate();
    throw std::runtime_error("a template failed: its root is no SceneObject");
  }
  // Otherwise QML's garbage collector could delete the object once no script refers to it.
  QQmlEngine::setObjectOwnership(object, QQmlEngine::CppOwnership);
  // The QObject parent owns the object, the item parent shows it. Both are set before
  // completeCreate, so that bindings to the parent find one when they are first evaluated.
  object->setParent(parent);
  object->setParentItem(parent);
  component.completeCreate();
  SceneObject::Wake(object);
  // Up to here an exception, also one from Wake, deletes the object; from here on it is its
  // parent's.
  made.release();
  return object;
}

}  // namespace

namespace Scene {

QQmlEngine& Engine() {
  static auto* const engine = [] {
    // Registers the newest revisions of the base items, so that templates can use what Qt added to them
    // later, such as padding.
    qmlRegisterRevision<QQuickItem, kNewestRevision>("Scene", 1, 0);
    qmlRegisterRevision<QQuickText, kNewestRevision>("Scene", 1, 0);
    qmlRegisterRevision<QQuickTextInput, kNewestRevision>("Scene", 1, 0);
    ItemRegistry::RegisterAll();
    auto* const made = new QQmlEngine;
    made->addImportPath(QStringLiteral("qrc:/"));
    return made;
  }();
  return *engine;
}

SceneObject* Instantiate(const QUrl& templateUrl, QQuickItem* parent) {
  QQmlEngine& engine = Engine();
  auto& component = Compiled()[templateUrl];
  // A template that failed to compile isn't kept: the next call tries it again.
  if (!component || component->isError()) component = std::make_unique<QQmlComponent>(&engine, templateUrl);
  return Create(*component, engine.rootContext(), parent);
}

SceneObject* Instantiate(const TemplateItem& templateItem, QQuickItem* parent) {
  QQmlComponent* const content = templateItem.Content();
  if (!content) throw std::runtime_error("a template is empty");
  // In the context where it was written, the inner template still sees the ids and properties of
  // the template around it.
  return Create(*content, content->creationContext(), parent);
}

}  // namespace Scene
