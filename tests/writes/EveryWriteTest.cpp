// Tests that each write of the services has a test of a lost reply. Writes are found in the sources: they
// mark their call `Once()`, themselves or through a helper that takes the path.

#include <gtest/gtest.h>

#include "support/stage/SourceAssets.h"

namespace {

QString TextOfFile(const QString& path) {
  QFile file(path);
  EXPECT_TRUE(file.open(QIODevice::ReadOnly)) << path.toStdString();
  return QString::fromUtf8(file.readAll());
}

QSet<QString> PathsIn(const QString& text) {
  static const QRegularExpression kPath(R"(ApiPaths::(?!With\b)(\w+))");
  QSet<QString> paths;
  for (const auto& path : kPath.globalMatch(text)) paths << path.captured(1);
  return paths;
}

QSet<QString> WritesOf(const QString& source) {
  static const QRegularExpression kName(R"((\w+)\([^;{}]*\)[^;{}]*\{)");
  const QStringList operations = source.split("\n}\n");
  QSet<QString> writes;
  QStringList marks{R"(\.Once\(\))"};
  for (qsizetype known = 0; known != marks.size();) {
    known = marks.size();
    const QRegularExpression marked(marks.join('|'));
    for (const QString& operation : operations) {
      if (!operation.contains(marked)) continue;
      const QSet<QString> paths = PathsIn(operation);
      writes += paths;
      const QString helper = kName.match(operation).captured(1) + R"(\((ApiPaths::|path\b))";
      if (paths.isEmpty() && !marks.contains(helper)) marks << helper;
    }
  }
  return writes;
}

// Writes that no screen sends.
const QSet<QString> kUnused = {"SaveNickname", "SubmitDeposit", "SubmitPixWithdraw", "RewardCancelUrl",
                               "PostThirdPartyWalletToRecover"};

}  // namespace

TEST(EveryWrite, HasARow) {
  QSet<QString> rows = kUnused;
  for (const QFileInfo& file : SourceFiles("tests/writes", "*Writes.cpp"))
    rows += PathsIn(TextOfFile(file.filePath()));
  QSet<QString> writes;
  for (const QFileInfo& file : SourceFiles("src/services", "*.cpp"))
    writes += WritesOf(TextOfFile(file.filePath()));
  EXPECT_GT(writes.size(), 50);
  for (const QString& write : writes) EXPECT_TRUE(rows.contains(write)) << write.toStdString();
}
