/*
 * Builds a menu from a tree of entries, each made from the template it names. Initialize fills the
 * table of templates; SetData then removes the old views and walks the tree, with Build and Fill
 * calling each other for groups within groups. The whole tree is built at once, folded parts
 * included, so no group may contain itself.
 */
#include "ui/menus/UIExpand.h"

#include "engine/Console.h"
#include "engine/scene/ContentBox.h"
#include "ui/layout/UIUtils.h"
#include "ui/menus/UIExpandContainer.h"

REGISTER_COMPONENT(UIExpand);

void UIExpand::Initialize() {
  if (std::exchange(isInitialize_, true))
    return Console::Warning(QStringLiteral("UIExpand is initialized already: ") +
                            UIUtils::GetFullPath(Object()));
  for (const TemplateItem* item : Object()->findChildren<TemplateItem*>(Qt::FindDirectChildrenOnly))
    templates_.insert(item->objectName(), item);
}

void UIExpand::SetData(const ExpandEntries& entries) {
  // childItems returns a list of its own, so views can be destroyed during the loop. Children that
  // have no SceneObject stay.
  for (QQuickItem* view : Content->childItems()) {
    if (SceneObject* const object = SceneObject::Of(view)) object->Destroy();
  }
  Build(entries, Content.Get());
  LayOutNow(Content.Get());
}

void UIExpand::Build(const ExpandEntries& entries, QQuickItem* parent) {
  for (const ExpandEntry& entry : entries) {
    const auto unit = MakeUnit(entry->TypeKey, parent);
    // The container's own unit is never bound: its entry goes to the header that Fill makes. If
    // the entry isn't a UIExpandContainerData, the container stays empty.
    if (auto* const container = dynamic_cast<UIExpandContainer*>(unit.get())) {
      if (const auto group = std::dynamic_pointer_cast<UIExpandContainerData>(entry)) Fill(*container, group);
    } else if (unit) {
      unit->SetBindData(entry).InitializeView();
    }
  }
}

void UIExpand::Fill(UIExpandContainer& container, const std::shared_ptr<UIExpandContainerData>& entry) {
  const auto& fold = container.UIExpandSubContainer;
  if (fold && fold->UIExpandSubLayoutRect()) {
    Build(entry->SubData, fold->UIExpandSubLayoutRect());
  } else if (!entry->SubData.empty()) {
    Console::Error(QStringLiteral("UIExpandSubContainer is null or UIExpandSubLayoutRect is null"));
  }
  if (const auto header = MakeUnit(entry->MainItemTypeKey, container.MainItem.Get()))
    header->SetBindData(entry).InitializeView();
}

std::shared_ptr<UIExpandUnit> UIExpand::MakeUnit(const QString& typeKey, QQuickItem* parent) const {
  const TemplateItem* const source = templates_.value(typeKey);
  // Build and Fill both skip a null unit, so an unknown key costs only that entry or header.
  if (!source) return nullptr;
  const auto unit = Scene::Make<UIExpandUnit>(*source, parent);
  unit->typeKey_ = typeKey;
  return unit;
}
