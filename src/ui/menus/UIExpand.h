#pragma once

// A vertical menu of entries and of groups that fold out, each made from the template that it names.
//
//   ExpandMenu {
//       objectName: "Menu"
//       Template { objectName: "Question"; ExpandRow { component: "QuestionUnit" } }
//       Template { objectName: "Answer"; ... }
//   }
//
//   Menu->SetData({MakeExpandGroup("Question", question, {MakeExpandEntry("Answer", answer)})});

#include <QHash>

#include "engine/scene/Scene.h"
#include "ui/menus/UIExpandUnitData.h"

class UIExpand : public SceneComponent {
 public:
  Part<QQuickItem> Content{this, "Content"};

  // Replaces the menu. An entry that names no template is left out.
  void SetData(const ExpandEntries& entries);

 protected:
  void OnCreate() override;

 private:
  void Build(const ExpandEntries& entries, QQuickItem* parent);
  void BuildContainer(const std::shared_ptr<UIExpandContainerData>& entry, QQuickItem* parent);
  void BuildUnit(const QString& typeKey, const ExpandEntry& entry, QQuickItem* parent);

  QHash<QString, const TemplateItem*> templates_;
};
