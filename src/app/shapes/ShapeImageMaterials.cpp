#include "app/shapes/ShapeImageMaterials.h"

#include "app/PrefabSheetLibrary.h"
#include "app/shapes/ResourceNameManifestLoader.h"

REGISTER_COMPONENT(ShapeImageMaterials);

namespace {

struct NameParts {
  QStringList Texts;
  QList<int> Numbers;
};

NameParts SplitTextAndNumbers(const QString& name) {
  static const QRegularExpression kTokenizer(
      QStringLiteral(R"((?:(?<text>[A-Za-z_]+)|(?<num>[-+]?(?:\d*\.\d+|\d+))))"));
  NameParts parts;
  for (const auto& token : kTokenizer.globalMatch(name)) {
    bool isWhole = false;
    const int number = token.captured("num").toInt(&isWhole);
    if (isWhole) parts.Numbers << number;
    if (token.capturedLength("text") > 0) parts.Texts << token.captured("text");
  }
  return parts;
}

// Numbers have two digits at least, but for a stroke's width.
QString JoinName(const NameParts& parts) {
  QString name;
  for (qsizetype index = 0; index < std::min<qsizetype>(3, parts.Numbers.size()); ++index) {
    const bool isStroke = index == 0 && parts.Texts[0].startsWith(u'S');
    name += parts.Texts.value(index) +
            QString::number(parts.Numbers[index]).rightJustified(isStroke ? 1 : 2, u'0');
  }
  return name;
}

std::shared_ptr<const ShapeMaterial> LoadMaterial(const QString& name) {
  static QHash<QString, std::weak_ptr<const ShapeMaterial>> inUse;
  if (auto material = inUse.value(name).lock()) return material;
  const auto text = ResourceNameManifestLoader::ReadResource("Materials/Shape/" + name);
  if (!text) return nullptr;
  const auto material = std::make_shared<const ShapeMaterial>(Json::Read<ShapeMaterial>(*text));
  inUse[name] = material;
  return material;
}

}  // namespace

std::optional<QString> ShapeImageMaterials::ExplosionProofMechanism(const QString& matName, double minSide,
                                                                    const QStringList& existing) {
  NameParts parts = SplitTextAndNumbers(matName);
  if (parts.Numbers.isEmpty() || parts.Numbers.size() < parts.Texts.size()) return matName;
  const QString kind = parts.Texts.value(0).left(1);
  const qsizetype corner = kind == u"S" ? 1 : 0;
  if ((kind != u"F" && kind != u"S") || corner >= parts.Numbers.size()) return std::nullopt;
  if (minSide >= parts.Numbers[corner]) return matName;
  for (int size = static_cast<int>(minSide); size > 0; --size) {
    parts.Numbers[corner] = size;
    if (const QString variant = JoinName(parts); existing.contains(variant)) return variant;
  }
  return std::nullopt;
}

void ShapeImageMaterials::OnStart() {
  const QString named = PrefabSheetLibrary::Instance().GetShapeMaterials(prefabSheetKey_.Get().trimmed());
  if (named.isEmpty()) return;
  const double minSide = std::min(Object()->width(), Object()->height()) / 2;
  std::optional<QString> fitting;
  if (isOpenExplosionProof_.Get()) {
    static const auto kManifest = ResourceNameManifestLoader::Load("Materials/Shape_manifest");
    fitting = ExplosionProofMechanism(named, minSide, kManifest ? kManifest->Names : QStringList());
    isOpenExplosionProof_.Set(fitting.has_value());
  }
  ShapeMat = LoadMaterial(fitting.value_or(named));
  if (!ShapeMat) return Console::Error(QStringLiteral("Enemy.mat not found"));
  // The image gets its own copy of these values, because the material is shared.
  radius_.Set(ShapeMat->Radius);
  stroke_.Set(ShapeMat->Stroke);
}
