/*
 * Builds list cells from templates and keeps returned ones hidden, by template name, for the next
 * Take. Add registers the templates and SetView gives the room; then Take hands out a waiting cell
 * or makes one, and GiveBack returns it. A kind has one hidden sample, made on first need, whose
 * size stands for cells not yet filled.
 */
#include "ui/lists/CellPool.h"

#include "engine/Console.h"
#include "engine/scene/ContentBox.h"
#include "engine/scene/PointerRouter.h"

void CellPool::Add(const std::vector<TemplateItem*>& templates) {
  for (size_t index = 0; index < templates.size(); ++index) {
    TemplateItem* const added = templates[index];
    if (!added || !added->Content()) {
      Console::Error(QStringLiteral("Cell template %1 is empty.").arg(index));
    } else if (Has(added->objectName())) {
      Console::Error(QStringLiteral("Cell template %1 repeats the name \"%2\" of an earlier one.")
                         .arg(index)
                         .arg(added->objectName()));
    } else {
      kinds_.insert(added->objectName(), {added});
    }
  }
}

void CellPool::SetView(QSizeF size, bool horizontal) {
  view_ = size;
  horizontal_ = horizontal;
  // Samples made earlier are measured anew; waiting cells get their new size when Take picks them.
  for (const Kind& kind : std::as_const(kinds_)) {
    if (kind.Sample) FitAcross(*kind.Sample);
  }
}

void CellPool::FitAcross(QQuickItem& sample) const {
  horizontal_ ? sample.setHeight(view_.height()) : sample.setWidth(view_.width());
  LayOutNow(&sample);
}

QSizeF CellPool::TemplateSize(const QString& key) {
  const auto kind = kinds_.find(key);
  // A default QSizeF is -1 x -1 and so invalid, which makes MakeNew return null.
  if (kind == kinds_.end() || !kind->Template) return {};
  if (!kind->Sample) {
    // Hidden from the start, the sample is never enabled.
    auto* const hidden = new QQuickItem(cellParent_);
    hidden->setVisible(false);
    kind->Sample = Scene::Instantiate(*kind->Template, hidden);
    FitAcross(*kind->Sample);
  }
  const QSizeF size = kind->Sample->size();
  // A template without a length falls back to the view: 0 high in a 400 x 600 view gives 600.
  return {size.width() > 0 ? size.width() : view_.width(),
          size.height() > 0 ? size.height() : view_.height()};
}

ScrollerCellView* CellPool::Take(const QString& key) {
  const auto kind = kinds_.find(key);
  while (kind != kinds_.end() && !kind->Waiting.empty()) {
    const auto cell = std::move(kind->Waiting.back());
    kind->Waiting.pop_back();
    // A cell that died while it waited is dropped, and the next one is tried.
    if (!cell->IsAlive()) continue;
    cell->Object()->setSize(TemplateSize(key));
    cell->Object()->setVisible(true);
    return cell.get();
  }
  return MakeNew(key);
}

ScrollerCellView* CellPool::MakeNew(const QString& key) {
  const QSizeF size = TemplateSize(key);
  // Has to come before kinds_[key], which would insert an empty kind for an unknown key.
  if (!size.isValid()) return nullptr;
  SceneObject* const object = Scene::Instantiate(*kinds_[key].Template, cellParent_);
  object->setSize(size);
  auto* cell = object->GetComponent<ScrollerCellView>();
  if (!cell) cell = object->AddComponent<ScrollerCellView>();
  cell->CellIdentifier = key;
  return cell;
}

void CellPool::GiveBack(ScrollerCellView& cell) {
  if (!cell.IsAlive()) return;
  // Without this the finger would lift over another row's button.
  PointerRouter::CancelPressIn(cell.Object());
  cell.Object()->setVisible(false);
  cell.DataIndex = -1;
  // Take pops from the back, so the cell given back last is used first.
  kinds_[cell.CellIdentifier].Waiting.push_back(
      std::static_pointer_cast<ScrollerCellView>(cell.shared_from_this()));
}
