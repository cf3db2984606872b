#include <gtest/gtest.h>

#include "support/servers/SandboxProcess.h"
#include "support/stage/SourceAssets.h"

TEST(EndpointsTest, EveryPathOfTheTableHasAHandler) {
  QFile table(SourcePath("src/core/api/ApiPaths.h"));
  ASSERT_TRUE(table.open(QIODevice::ReadOnly));
  const SandboxProcess sandbox;
  const auto answers = [&](const QString& path) {
    return sandbox.Control("GET", "answers?path=" + QString::fromLatin1(QUrl::toPercentEncoding(path)))
        .ToBool();
  };
  ASSERT_FALSE(answers("/player-api/nothing"));

  int count = 0;
  for (const auto& row :
       QRegularExpression(R"re(\{\s*"(/[^"?]+))re").globalMatch(QString::fromUtf8(table.readAll()))) {
    EXPECT_TRUE(answers(row.captured(1))) << qPrintable(row.captured(1));
    ++count;
  }
  EXPECT_GT(count, 150);
}
