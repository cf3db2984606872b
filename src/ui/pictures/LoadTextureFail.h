#pragma once

#include "engine/scene/Scene.h"

// Covers an item whose picture failed to load with a plate and a sign; destroy what it gives to uncover it. A
// RemotePicture shows its failure by itself. Nothing in the client calls it.
inline SceneObject* SetLoadTextureFail(QQuickItem* graphic) {
  return Scene::Instantiate(QUrl(QStringLiteral("qrc:/BuiltIn/LoadTextureFailObj.qml")), graphic);
}
