#pragma once

// A vertical menu of entries and of groups that fold out, each made from the template that it names. Nothing
// in the client places it.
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

class UIExpandContainer;
class UIExpandUnit;

class UIExpand : public SceneComponent {
 public:
  Part<QQuickItem> Content{this, "Content"};

  // Learns its templates. It has run when the menu is made; a second time it only warns.
  void Initialize();
  // Replaces the menu. An entry that names no template is left out.
  void SetData(const ExpandEntries& entries);

 protected:
  void OnCreate() override { Initialize(); }

 private:
  void Build(const ExpandEntries& entries, QQuickItem* parent);
  void Fill(UIExpandContainer& container, const std::shared_ptr<UIExpandContainerData>& entry);
  std::shared_ptr<UIExpandUnit> MakeUnit(const QString& typeKey, QQuickItem* parent) const;

  bool isInitialize_ = false;
  QHash<QString, const TemplateItem*> templates_;
};
