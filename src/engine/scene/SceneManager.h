#pragma once

// The one window and the scene that plays in it. Loading a scene replaces the one before with everything in
// it; what must outlive scenes stands on the root layer, above them.

#include <QPointer>
#include <QQuickWindow>

#include "engine/scene/Scene.h"

namespace SceneManager {

// Takes the window over: presses go through our router, frames follow the clock's wishes.
void Open(QQuickWindow* window);
QQuickWindow* Window();

// The parents of a scene's own objects, and of those that outlive the scene.
QQuickItem* SceneLayer();
QQuickItem* RootLayer();

SceneObject* LoadScene(const QUrl& templateUrl);
void UnloadScene();

}  // namespace SceneManager
