/*
 * Reads one JSON text into a record and writes it again, expecting the same bytes. Each record
 * lists its members in Fields, which drives both directions, and EnumTexts supplies the words for
 * enum values. The sample holds one of each kind of member that is easy to alter on the way.
 */
#include "core/common/Json.h"

#include <gtest/gtest.h>

namespace {

// The gap before 5 means that a member's value can't serve as its position in the table of texts.
enum class Channel { Online, Bank, Crypto = 5 };

struct Tag {
  QString Name;
  int Weight = 1;
  static constexpr auto Fields() {
    return std::tuple(Field("name", &Tag::Name), Field("weight", &Tag::Weight));
  }
};

// OrderedMap keeps "pt_BR" ahead of "en_US" as they came, while the std::map sorts its keys as
// numbers, so -1 precedes 20. Parent nests the record in itself.
struct Sample {
  QString Id;
  Decimal Price;
  bool IsHot = false;
  int64_t Stamp = 0;
  double Share = 0;
  Channel Way = Channel::Bank;
  std::vector<Tag> Tags;
  std::optional<int> Rank;
  std::shared_ptr<Sample> Parent;
  OrderedMap<QString> Languages;
  std::map<int, Decimal> Limits;
  JsonValue Extra;
  QString Note;
  int Count = 7;
  // The order here is the order of the output. NullSkipped leaves a null member out: the inner
  // record has neither "parent" nor "note". An empty note is not null and is written, and so is
  // Count, as a number is never null.
  static constexpr auto Fields() {
    return std::tuple(Field("id", &Sample::Id), Field("price", &Sample::Price), Field("hot", &Sample::IsHot),
                      Field("stamp", &Sample::Stamp), Field("share", &Sample::Share),
                      Field("way", &Sample::Way, Fallback(Channel::Crypto)), Field("tags", &Sample::Tags),
                      Field("rank", &Sample::Rank), Field("parent", &Sample::Parent, NullSkipped),
                      Field("languages", &Sample::Languages), Field("limits", &Sample::Limits),
                      Field("extra", &Sample::Extra), Field("note", &Sample::Note, NullSkipped),
                      Field("count", &Sample::Count, NullSkipped));
  }
};

}  // namespace

// Has to stand outside the unnamed namespace, since it specializes a template from the header, and
// ahead of its first use. Crypto has no text of its own and is written by its name.
template <>
inline constexpr auto EnumTexts<Channel> = std::to_array<EnumText<Channel>>({{Channel::Online, "ONLINE"},
                                                                             {Channel::Bank, "BANK_TRANSFER"},
                                                                             {Channel::Crypto}});

TEST(Json, KeepsRecordsAsTheyCame) {
  // The price keeps its last zero (12.50), and the 23-digit number fits no 64-bit type, so neither
  // may pass through a double.
  const QByteArray text =
      R"({"id":"a\"é","price":12.50,"hot":true,"stamp":1700000000123,"share":0.5,"way":"ONLINE",)"
      R"("tags":[{"name":"x","weight":2},{"name":null,"weight":1}],"rank":null,)"
      R"("parent":{"id":null,"price":0.0,"hot":false,"stamp":0,"share":0.0,"way":"Crypto","tags":[],"rank":3,)"
      R"("languages":{},"limits":{},"extra":null,"count":7},)"
      R"("languages":{"pt_BR":"Português","en_US":"English"},"limits":{"-1":5.0,"20":1.10},)"
      R"("extra":{"z":1.10,"a":[1,{"b":12345678901234567890123}]},"note":"","count":9})";
  // Three routes to the same bytes: through the record, through the generic value, and from the
  // generic value into the record.
  EXPECT_EQ(Json::Write(Json::Read<Sample>(text)), text);
  EXPECT_EQ(Json::Write(Json::Read<JsonValue>(text)), text);
  EXPECT_EQ(Json::Write(Json::Read<JsonValue>(text).As<Sample>()), text);
}
