#pragma once

// PrefabSheetLibrary finds the parts of screens that differ by skin. A screen names a sheet key; the
// downloaded sheet says which asset or material stands for it in the current skin.

#include <QHash>
#include <QPointer>
#include <QQuickItem>
#include <optional>

#include "core/common/Singleton.h"
#include "engine/Task.h"
#include "engine/assets/Assets.h"

class PrefabSheetLibrary : public Singleton<PrefabSheetLibrary> {
 public:
  // Sheet key to the asset key or material name of the current skin.
  inline static QHash<QString, QString> PrefabSheetData;

  // Fetches the sheet, which stays as it was after a failure.
  Task<> DownloadPrefabSheetDataAsync();
  // Adds the values of one skin's column. Nothing in the client calls it.
  void SetPrefabSheetData(const QByteArray& json, const QString& skin);

  // Places a copy of the key's template under the parent and gives the template, for further copies.
  Task<std::optional<TemplateAsset>> LoadInstantiate(QPointer<QQuickItem> parent, QString key);
  // The name of the key's material. Empty when the sheet has none.
  QString GetShapeMaterials(const QString& key) const;
};
