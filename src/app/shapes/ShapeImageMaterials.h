#pragma once

// ShapeImageMaterials gives a ShapeImage, when that starts, the material that the skin's sheet names for its
// key. A name tells its sizes: "F14" is filled with corners of 14, "S1R14" a stroke of 1 with such corners.
// Where the corners are too large for the image, the next smaller material that exists takes its place.
// Nothing in the client calls it.

#include "core/json/Json.h"
#include "engine/scene/Property.h"

struct ShapeMaterial {
  double Radius = 0;
  double Stroke = 0;  // without one the shape is filled

  static constexpr auto Fields() {
    return std::tuple(Field("radius", &ShapeMaterial::Radius), Field("stroke", &ShapeMaterial::Stroke));
  }
};

class ShapeImageMaterials : public SceneComponent {
 public:
  // Shared by all images that show it, and released with the last of them.
  std::shared_ptr<const ShapeMaterial> ShapeMat;

  // Which material fits an image whose corners may be `minSide` at most: `matName` itself if it fits or tells
  // no size, else the next smaller one of `existing`. None when there is none.
  static std::optional<QString> ExplosionProofMechanism(const QString& matName, double minSide,
                                                        const QStringList& existing);

 protected:
  void OnStart() override;
  void OnDestroy() override { ShapeMat.reset(); }

 private:
  Property<QString> prefabSheetKey_{this, "prefabSheetKey"};
  Property<bool> isOpenExplosionProof_{this, "isOpenExplosionProof"};
  Property<qreal> radius_{this, "radius"};
  Property<qreal> stroke_{this, "stroke"};
};
