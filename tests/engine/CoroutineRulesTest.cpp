// GCC 12 destroys some temporaries of a co_await expression twice, which no warning tells and no other test
// finds reliably (see Task.h). This looks for them in the sources.

#include <gtest/gtest.h>

#include <QDirIterator>
#include <QFile>
#include <QRegularExpression>

namespace {

QStringList FindDoubleDestruction(QString source) {
  static const QRegularExpression kComment("//[^\n]*");
  // Up to the first lambda without captures: what stands in its body is no temporary of the expression.
  static const QRegularExpression kAwaited(R"(co_await\b([^;]*?)(\[\]|;))");
  static const QRegularExpression kFaults(
      R"(\[(?!this\])[^\]]+\]\s*(\(|\{|mutable))"  // a lambda with captures
      R"(|[(,]\s*[\w:<>]*\s*\{)"                   // a record written in place
      R"(|\?)");                                   // one object of two
  QStringList found;
  source.remove(kComment);
  for (auto matches = kAwaited.globalMatch(source); matches.hasNext();) {
    const auto match = matches.next();
    if (kFaults.match(match.captured(1)).hasMatch()) found += match.captured().simplified().left(100);
  }
  return found;
}

}  // namespace

TEST(CoroutineRulesTest, NoAwaitedExpressionHoldsATemporaryThatIsDestroyedTwice) {
  EXPECT_EQ(
      FindDoubleDestruction("co_await Ask([text] { }); co_await Ask({1, 2}); co_await Ask(a ? B() : C());")
          .size(),
      3);
  EXPECT_EQ(
      FindDoubleDestruction("co_await Ask([](int a) { return a ? b : c; }, x[1]); co_await task;").size(), 0);

  for (const char* folder : {"/src", "/tests", "/sandbox"}) {
    QDirIterator files(qEnvironmentVariable("SOURCE_DIR") + folder, {"*.h", "*.cpp"}, QDir::Files,
                       QDirIterator::Subdirectories);
    ASSERT_TRUE(files.hasNext());
    while (files.hasNext()) {
      QFile file(files.next());
      if (file.fileName().endsWith("CoroutineRulesTest.cpp")) continue;
      ASSERT_TRUE(file.open(QIODevice::ReadOnly));
      for (const QString& fault : FindDoubleDestruction(QString::fromUtf8(file.readAll()))) {
        ADD_FAILURE() << qPrintable(file.fileName())
                      << ": give the task a name before it is awaited: " << qPrintable(fault);
      }
    }
  }
}
