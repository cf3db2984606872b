#pragma once

// Makes objects from templates. One QML engine serves the whole run.

#include <QQmlEngine>
#include <QQuickItem>
#include <QUrl>

#include "engine/scene/SceneComponent.h"

// A template that lies inside another one: its child is no object yet, code makes as many from it as it
// needs.
class TemplateItem : public QQuickItem {
  Q_OBJECT
  Q_PROPERTY(QQmlComponent* content MEMBER content_)
  Q_CLASSINFO("DefaultProperty", "content")

 public:
  QQmlComponent* Content() const { return content_; }

 private:
  QQmlComponent* content_ = nullptr;
};

namespace Scene {

// The types that templates import as "Scene" and "Ui" are known from here on.
QQmlEngine& Engine();

// Makes an object and brings it to life. Throws with QML's own text when the template is faulty.
SceneObject* Instantiate(const QUrl& templateUrl, QQuickItem* parent);
SceneObject* Instantiate(const TemplateItem& templateItem, QQuickItem* parent);

// Makes the object and returns its component; throws when the template carries another one.
template <class T, class Template>
std::shared_ptr<T> Make(const Template& source, QQuickItem* parent) {
  SceneObject* const object = Instantiate(source, parent);
  auto component = object->template FindComponent<T>();
  if (!component) {
    object->Destroy();
    throw std::runtime_error("the template carries another component");
  }
  return component;
}

}  // namespace Scene
