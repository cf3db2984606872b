import Scene

SceneObject { component: "APKUpdater" }
