#include "app/shapes/ShapeImageMaterials.h"

#include <gtest/gtest.h>

#include "app/PrefabSheetLibrary.h"
#include "app/shapes/ResourceNameManifestLoader.h"
#include "support/Wait.h"
#include "support/stage/Stage.h"
#include "support/watch/ConsoleLines.h"

namespace {

TEST(ShapeImageMaterialsTest, CornersThatAreTooLargeGiveWayToTheNextSmaller) {
  const QStringList existing{"F16", "F07", "F03", "F07B02", "S2R09"};
  const std::tuple<QString, double, QString> cases[] = {
      {"F20", 20, "F20"},      {"F20", 15.5, "F07"},     {"F20", 2, "none"},  {"F20B2", 15, "F07B02"},
      {"S02R20", 15, "S2R09"}, {"S30R10", 10, "S30R10"}, {"F20B", 1, "F20B"}, {"F2.5", 1, "F2.5"},
      {"X20", 30, "none"},     {"S20", 1, "none"},       {"20", 1, "none"},
  };
  for (const auto& [name, minSide, chosen] : cases)
    EXPECT_EQ(ShapeImageMaterials::ExplosionProofMechanism(name, minSide, existing).value_or("none"), chosen)
        << qPrintable(name);
}

TEST(ShapeImageMaterialsTest, TheManifestListsWhatExists) {
  const auto manifest = ResourceNameManifestLoader::Load("Materials/Shape_manifest");
  EXPECT_EQ(manifest->Names.size(), QDir(":/BuiltIn/Materials/Shape").count());
  for (const QString& name : manifest->Names)
    EXPECT_TRUE(ResourceNameManifestLoader::ReadResource(
        ResourceNameManifestLoader::GetFullResourcePath(manifest, name)));
  EXPECT_FALSE(ResourceNameManifestLoader::Load("Materials/None"));
}

TEST(ShapeImageMaterialsTest, ASharedMaterialGoesWithItsLastUser) {
  Stage stage;
  const ConsoleLines lines;
  PrefabSheetLibrary::PrefabSheetData = {{"Frame", "S1R22"}, {"Lost", "F01"}};
  const auto show = [&](const QByteArray& settings) {
    return stage.Make("ShapeImage { width: 50; " + settings + '}')->FindComponent<ShapeImageMaterials>();
  };
  const auto first = show("height: 30; prefabSheetKey: ' Frame '");
  const auto second = show("height: 29; prefabSheetKey: 'Frame'");
  const auto tiny = show("height: 8; prefabSheetKey: 'Frame'");
  show("height: 30; prefabSheetKey: 'Lost'");
  ASSERT_TRUE(WaitUntil([&] { return lines.CountWith("Enemy.mat not found") == 1; }));
  EXPECT_EQ(first->Object()->property("radius"), 14);
  EXPECT_EQ(first->Object()->property("stroke"), 1);
  EXPECT_EQ(tiny->Object()->property("radius"), 22);

  const std::weak_ptr material = first->ShapeMat;
  first->Destroy();
  EXPECT_FALSE(material.expired());
  second->Destroy();
  EXPECT_TRUE(material.expired());
  PrefabSheetLibrary::PrefabSheetData.clear();
}

}  // namespace
