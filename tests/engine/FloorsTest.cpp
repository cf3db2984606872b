// Tests that each source includes only from its own floor and from those below it.

#include <gtest/gtest.h>

#include <QDirIterator>

namespace {

// The folders of src, from the ground floor up. Those that aren't listed hold screens, and stand on the top
// floor.
const QStringList kFloors = {
    "engine", "core", "localization", "services", "data", "ui", "app", "shell", "start", "kit",
};

qsizetype FloorOf(const QString& path) {
  return std::ranges::find(kFloors, path.section('/', 0, 0)) - kFloors.begin();
}

// The client's own sources that a file includes.
QStringList IncludesOf(const QDir& sources, const QString& name) {
  static const QRegularExpression kInclude("#include \"([^\"]+/[^\"]+)\"");
  QFile file(sources.filePath(name));
  EXPECT_TRUE(file.open(QIODevice::ReadOnly));
  QStringList includes;
  for (const auto& include : kInclude.globalMatch(QString::fromUtf8(file.readAll())))
    includes << include.captured(1);
  return includes;
}

struct FloorsTest : testing::Test {
  const QDir Sources{qEnvironmentVariable("SOURCE_DIR") + "/src"};

  QStringList FilesBelow(const QString& folder) const {
    QDirIterator files(Sources.filePath(folder), {"*.h", "*.cpp"}, QDir::Files, QDirIterator::Subdirectories);
    QStringList names;
    while (files.hasNext()) names << Sources.relativeFilePath(files.next());
    EXPECT_FALSE(names.isEmpty());
    return names;
  }
};

}  // namespace

TEST_F(FloorsTest, NoFileIncludesFromAHigherFloor) {
  for (const QString& name : FilesBelow("")) {
    for (const QString& include : IncludesOf(Sources, name))
      EXPECT_LE(FloorOf(include), FloorOf(name)) << qPrintable(name) << " includes " << qPrintable(include);
  }
}

TEST_F(FloorsTest, NoSubFoldersIncludeEachOtherInACircle) {
  for (const QString folder : {"engine", "core", "services", "data", "localization", "ui", "app", "shell"}) {
    const auto subFolder = [](const QString& path) { return path.section('/', 0, -2); };
    std::map<QString, std::set<QString>> needs;
    for (const QString& name : FilesBelow(folder)) {
      for (const QString& include : IncludesOf(Sources, name)) {
        if (include.startsWith(folder + '/') && subFolder(include) != subFolder(name))
          needs[subFolder(name)].insert(subFolder(include));
      }
    }
    // A file that needs none of the remaining ones is in no circle, and is removed. Only circles are left in
    // the end.
    const auto isFree = [&](const auto& entry) {
      return std::ranges::none_of(entry.second, [&](const QString& other) { return needs.contains(other); });
    };
    while (std::erase_if(needs, isFree) > 0) continue;
    for (const auto& [left, others] : needs) {
      for (const QString& other : others) {
        if (needs.contains(other)) ADD_FAILURE() << qPrintable(left) << " needs " << qPrintable(other);
      }
    }
  }
}
