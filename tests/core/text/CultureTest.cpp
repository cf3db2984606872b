#include "core/text/Culture.h"

#include <gtest/gtest.h>

namespace {

using namespace std::chrono_literals;

const Culture& In(const char* name) {
  return *Culture::Find(QString::fromLatin1(name));
}
Decimal Number(const char* text) {
  return *Decimal::Parse(std::string_view(text));
}

TEST(Culture, WritesNumbers) {
  const struct {
    const char* Culture;
    const char* Value;
    const char* Format;
    const char* Text;
  } cases[] = {
      {"en-US", "1234567.891", "N2", "1,234,567.89"},
      {"pt-BR", "1234567.891", "N2", "1.234.567,89"},
      {"hi-IN", "1234567.5", "N2", "12,34,567.50"},
      {"hi-IN", "123", "N0", "123"},
      {"en-US", "2.345", "N2", "2.35"},
      {"en-US", "-2.345", "N2", "-2.35"},
      {"en-US", "-0.001", "N2", "0.00"},
      {"en-US", "999.995", "N2", "1,000.00"},
      {"en-US", "79228162514264337593543950335", "N0", "79,228,162,514,264,337,593,543,950,335"},
      {"id-ID", "1500.50", "G29", "1500,5"},
      {"en-US", "0.256", "P0", "26%"},
      {"en-US", "0.256", "0%", "26%"},
      {"en-US", "12.345", "0.00", "12.35"},
      {"en-US", "999.999", "###0.##", "1000"},
      {"en-US", "1.5", "###0.##", "1.5"},
      {"en-US", "7", "00", "07"},
      {"en-US", "7", "#", "7"},
      {"en-US", "0.0", "#", ""},
      {"en-US", "0", "#,###", ""},
      {"en-US", "10000", "#,###", "10,000"},
  };
  for (const auto& [culture, value, format, text] : cases) {
    EXPECT_EQ(In(culture).Format(Number(value), QString::fromLatin1(format)).toStdString(), text)
        << culture << " " << value << " " << format;
  }
}

TEST(Culture, ReadsTypedNumbers) {
  const struct {
    const char* Culture;
    const char* Text;
    const char* Value;  // null if the text is no number
  } cases[] = {
      {"en-US", " 1,234.50 ", "1234.50"},
      {"pt-BR", "1.234,50", "1234.50"},
      {"en-US", "-5", "-5"},
      {"en-US", "5-", "-5"},
      {"en-US", ".5", "0.5"},
      {"en-US", "5.", "5"},
      {"en-US", "", nullptr},
      {"en-US", "-", nullptr},
      {"en-US", "1e3", nullptr},
      {"en-US", "$5", nullptr},
      {"en-US", "1.2.3", nullptr},
      {"en-US", "--5", nullptr},
      {"id-ID", "1.500", "1500"},
      {"hi-IN", "12,34,567.5", "1234567.5"},
      {"hi-IN", "1,234,567", "1234567"},
      {"pt-BR", "1.5", nullptr},
      {"pt-BR", "100.50", nullptr},
      {"pt-BR", "0.500", nullptr},
      {"en-US", "1,5,000", nullptr},
  };
  for (const auto& [culture, text, value] : cases) {
    const auto read = In(culture).Parse(QString::fromLatin1(text));
    EXPECT_EQ(read ? read->ToStdString() : "none", value ? value : "none") << text;
  }
}

TEST(Culture, WritesTimes) {
  const SiteTime time = std::chrono::local_days(2026y / 3 / 5) + 15h + 4min + 9s;
  const struct {
    const char* Culture;
    const char* Format;
    const char* Text;
  } cases[] = {
      {"en-US", "G", "3/5/2026 3:04:09 PM"},
      {"en-US", "t", "3:04 PM"},
      {"pt-BR", "d", "05/03/2026"},
      {"id-ID", "T", "15:04:09"},
      {"bn-BD", "G", "05-03-2026 15:04:09"},
      {"th-TH", "d", "5/3/2026"},
      {"zh-CN", "MMMM", "三月"},
      {"en-US", "dd-MM-yyyy HH:mm:ss", "05-03-2026 15:04:09"},
      {"en-US", "yy'yy' \\M", "26yy M"},
  };
  for (const auto& [culture, format, text] : cases) {
    EXPECT_EQ(In(culture).Format(time, QString::fromLatin1(format)).toStdString(), text)
        << culture << " " << format;
  }
  const SiteTime midnight = std::chrono::local_days(2026y / 3 / 5);
  EXPECT_EQ(In("en-US").Format(midnight, QStringLiteral("t")), QStringLiteral("12:00 AM"));
  EXPECT_EQ(In("en-US").Format(26h + 5min + 9s, QStringLiteral("\\:mm\\:ss")), QStringLiteral(":05:09"));
}

}  // namespace
