#include "ui/menus/UIExpand.h"

#include "engine/Console.h"
#include "engine/scene/ContentBox.h"
#include "ui/menus/UIExpandContainer.h"

REGISTER_COMPONENT(UIExpand);

void UIExpand::OnCreate() {
  for (const TemplateItem* item : Object()->findChildren<TemplateItem*>(Qt::FindDirectChildrenOnly))
    templates_.insert(item->objectName(), item);
}

void UIExpand::SetData(const ExpandEntries& entries) {
  for (QQuickItem* view : Content->childItems()) {
    if (SceneObject* const object = SceneObject::Of(view)) object->Destroy();
  }
  Build(entries, Content.Get());
  LayOutNow(Content.Get());
}

void UIExpand::Build(const ExpandEntries& entries, QQuickItem* parent) {
  for (const ExpandEntry& entry : entries) {
    if (const auto container = std::dynamic_pointer_cast<UIExpandContainerData>(entry)) {
      BuildContainer(container, parent);
    } else {
      BuildUnit(entry->TypeKey, entry, parent);
    }
  }
}

void UIExpand::BuildContainer(const std::shared_ptr<UIExpandContainerData>& entry, QQuickItem* parent) {
  const TemplateItem* const source = templates_.value(entry->TypeKey);
  if (!source) return;
  const auto container = Scene::Make<UIExpandContainer>(*source, parent);
  const auto& fold = container->UIExpandSubContainer;
  if (fold && fold->UIExpandSubLayoutRect()) {
    Build(entry->SubData, fold->UIExpandSubLayoutRect());
  } else if (!entry->SubData.empty()) {
    Console::Error(QStringLiteral("UIExpandSubContainer is null or UIExpandSubLayoutRect is null"));
  }
  BuildUnit(entry->MainItemTypeKey, entry, container->MainItem.Get());
}

void UIExpand::BuildUnit(const QString& typeKey, const ExpandEntry& entry, QQuickItem* parent) {
  if (const TemplateItem* const source = templates_.value(typeKey))
    Scene::Make<UIExpandUnit>(*source, parent)->SetBindData(entry).InitializeView();
}
