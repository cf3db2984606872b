/*
 * Keeps a table from sheet keys to asset or material names and serves screens from it. The table
 * has to be filled before the lookups, since an unknown key is refused with a logged error.
 * LoadInstantiate turns a key into an address, loads the template and places a copy under the
 * parent; GetShapeMaterials only gives the name.
 */
#include "app/PrefabSheetLibrary.h"

#include "core/assets/AssetsLoad.h"
#include "core/assets/FilePathMgr.h"
#include "core/common/VersionInfo.h"
#include "engine/scene/Scene.h"
#include "localization/AssetTable.h"
#include "ui/layout/UIUtils.h"
#include "ui/widgets/UIPrefabSheet.h"

namespace {

const QString kDuplicateKey = QStringLiteral("重複的Prefab key : ");

// Returns the empty result itself, so that a caller can log and leave in one statement.
std::nullopt_t Refused(const QString& reason) {
  Console::Error(QStringLiteral("PrefabSheetLibrary LoadInstantiate - ") + reason);
  return std::nullopt;
}

}  // namespace

Task<> PrefabSheetLibrary::DownloadPrefabSheetDataAsync() {
  const QByteArray json = co_await AssetTable::Download(
      FilePathMgr::GetPrefabSheetDataPath() + u'/' + VersionSetup::Version.PrefabSheetAddressable(),
      "DownloadPrefabSheetDataAsync Error");
  QHash<QString, QString> sheet;
  AssetTable::AddSkinColumn(sheet, json, EnumExtensions::GetEnumName(VersionSetup::Version.UseSkin),
                            kDuplicateKey);
  // The new table is built apart and replaces the old one whole, so keys that the new sheet lacks
  // disappear and a failed download changes nothing.
  PrefabSheetData = std::move(sheet);
}

void PrefabSheetLibrary::SetPrefabSheetData(const QByteArray& json, const QString& skin) {
  // Unlike the download, this writes into the existing table, so its other keys stay.
  AssetTable::AddSkinColumn(PrefabSheetData, json, skin, kDuplicateKey);
}

Task<std::optional<TemplateAsset>> PrefabSheetLibrary::LoadInstantiate(QPointer<QQuickItem> parent,
                                                                       QString key) {
  if (SceneObject::IsGone(parent)) co_return Refused(QStringLiteral("transform == null"));
  if (key.isEmpty()) co_return Refused(QStringLiteral("key is Null or Empty"));
  // An unknown key and a blank entry both give an empty string here and are refused alike.
  const QString address = PrefabSheetData.value(key);
  if (address.isEmpty()) co_return Refused(QStringLiteral("Name is Null or Empty. key : ") + key);

  // Taken before the wait, because the parent may be gone afterwards and the warning still needs
  // its path.
  const QString path = UIUtils::GetFullPath(parent);
  const auto loaded = co_await AssetsLoad::LoadAssetsAsync<TemplateAsset>(address);
  if (!loaded.IsSuccess)
    co_return Refused(QStringLiteral("Load Asset is Fail. name : %1 , key : %2").arg(address, key));

  // The parent can be destroyed during the load, so the check at the top has to be repeated.
  if (SceneObject::IsGone(parent)) {
    Console::Warning(
        QStringLiteral(
            "PrefabSheetLibrary LoadInstantiate - transform is destroyed.. key : %1, Node Path: %2")
            .arg(key, path));
    // No copy is made that could own the load, so it is released here.
    loaded.AsyncHandle.Release();
  } else {
    SceneObjectExtension::AutoRelease(Scene::Instantiate(loaded.Assets.Url, parent), loaded.AsyncHandle);
  }
  co_return loaded.Assets;
}

Task<bool> UIPrefabSheet::LoadInstantiate(QPointer<QQuickItem> parent, QString key) {
  const auto placed = co_await PrefabSheetLibrary::Instance().LoadInstantiate(parent, key);
  co_return placed.has_value();
}

QString PrefabSheetLibrary::GetShapeMaterials(const QString& key) const {
  const QString name = PrefabSheetData.value(key);
  if (key.isEmpty()) {
    Console::Error(QStringLiteral("PrefabSheetLibrary GetShapeMaterials - key is Null or Empty"));
    return {};
  }
  if (name.isEmpty())
    Console::Error(QStringLiteral("PrefabSheetLibrary GetShapeMaterials - Name is Null or Empty. key : ") +
                   key);
  return name;
}
