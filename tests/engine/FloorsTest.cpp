// A file includes from its own floor and from those below it, never from a higher one.

#include <gtest/gtest.h>

#include <QDirIterator>

namespace {

// From the ground up. Folders that aren't listed hold screens, which stand on the top floor.
const std::vector<QStringList> kFloors = {
    {"engine"}, {"core"}, {"services", "data", "localization"}, {"ui"}, {"app"}, {"shell"},
    {"start"},  {"kit"},
};

qsizetype FloorOf(const QString& path) {
  const QString folder = path.section('/', 0, 0);
  return std::ranges::find_if(kFloors, [&](const QStringList& floor) { return floor.contains(folder); }) -
         kFloors.begin();
}

}  // namespace

TEST(FloorsTest, NoFileIncludesFromAHigherFloor) {
  static const QRegularExpression kInclude("#include \"([^\"]+)\"");
  const QDir sources(qEnvironmentVariable("SOURCE_DIR") + "/src");
  QDirIterator files(sources.path(), {"*.h", "*.cpp"}, QDir::Files, QDirIterator::Subdirectories);
  ASSERT_TRUE(files.hasNext());
  while (files.hasNext()) {
    QFile file(files.next());
    ASSERT_TRUE(file.open(QIODevice::ReadOnly));
    const QString name = sources.relativeFilePath(file.fileName());
    for (const auto& include : kInclude.globalMatch(QString::fromUtf8(file.readAll()))) {
      if (!include.captured(1).contains('/')) continue;
      EXPECT_LE(FloorOf(include.captured(1)), FloorOf(name))
          << qPrintable(name) << " includes " << qPrintable(include.captured(1));
    }
  }
}
