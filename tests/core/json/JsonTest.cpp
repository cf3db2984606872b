#include "core/json/Json.h"

#include <gtest/gtest.h>

#include "core/json/JsonHelper.h"
#include "support/watch/ConsoleLines.h"

namespace {

enum class Channel { Online, Bank, Crypto = 5 };
enum class Limit { Daily, None };

struct Tag {
  QString Name;
  int Weight = 1;
  static constexpr auto Fields() {
    return std::tuple(Field("name", &Tag::Name), Field("weight", &Tag::Weight));
  }
};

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

// A record that can be given each of the three rules for null values.
template <auto Table>
struct Nullable {
  int Count = 7;
  bool IsHot = true;
  Decimal Price = 5;
  QString Note = "kept";
  std::vector<int> Ranks{1};
  static constexpr auto Fields() {
    return Table(Field("count", &Nullable::Count), Field("hot", &Nullable::IsHot),
                 Field("price", &Nullable::Price), Field("note", &Nullable::Note),
                 Field("ranks", &Nullable::Ranks));
  }
};

}  // namespace

template <>
inline constexpr auto EnumTexts<Channel> = std::to_array<EnumText<Channel>>(
    {{Channel::Online, "ONLINE"}, {Channel::Bank, "BANK_TRANSFER"}, {Channel::Crypto}});
template <>
inline constexpr auto EnumTexts<Limit> =
    std::to_array<EnumText<Limit>>({{Limit::Daily, "01"}, {Limit::None, ""}});

TEST(Json, KeepsRecordsAsTheyCame) {
  const QByteArray text =
      R"({"id":"a\"é","price":12.50,"hot":true,"stamp":1700000000123,"share":0.5,"way":"ONLINE",)"
      R"("tags":[{"name":"x","weight":2},{"name":null,"weight":1}],"rank":null,)"
      R"("parent":{"id":null,"price":0.0,"hot":false,"stamp":0,"share":0.0,"way":"Crypto","tags":[],"rank":3,)"
      R"("languages":{},"limits":{},"extra":null,"count":7},)"
      R"("languages":{"pt_BR":"Português","en_US":"English"},"limits":{"-1":5.0,"20":1.10},)"
      R"("extra":{"z":1.10,"a":[1,{"b":12345678901234567890123}]},"note":"","count":9})";
  EXPECT_EQ(Json::Write(Json::Read<Sample>(text)), text);
  EXPECT_EQ(Json::Write(Json::Read<JsonValue>(text)), text);
  EXPECT_EQ(Json::Write(Json::Read<JsonValue>(text).As<Sample>()), text);
}

TEST(Json, AnUnknownEnumerationNeverSpoilsTheRecord) {
  const struct {
    QByteArray Way;
    Channel Read;
    const char* Complaint;
  } cases[] = {{R"("bank_transfer")", Channel::Bank, nullptr},
               {R"("ONLINE")", Channel::Online, nullptr},
               {R"("bank")", Channel::Bank, nullptr},
               {R"("0")", Channel::Online, nullptr},
               {R"("2")", Channel::Crypto, "無法解析字串「2」"},
               {"0", Channel::Online, nullptr},
               {"2", Channel::Crypto, "整數 2 不存在於"},
               {R"("cash")", Channel::Crypto, "無法解析字串「cash」"},
               {"true", Channel::Crypto, "Token：Boolean，將套用預設值【Crypto】"},
               {R"({"a":[1]})", Channel::Crypto, "Token：StartObject"},
               {"null", Channel::Bank, "發現 null"}};
  for (const auto& each : cases) {
    const ConsoleLines errors(ConsoleLevel::Error);
    const auto sample = Json::Read<Sample>(R"({"way":)" + each.Way + R"(,"count":1})");
    EXPECT_EQ(sample.Way, each.Read) << each.Way.data();
    EXPECT_EQ(sample.Count, 1);
    EXPECT_EQ(errors.All().size(), each.Complaint ? 1 : 0) << each.Way.data();
    EXPECT_EQ(errors.CountWith(each.Complaint), errors.All().size()) << each.Way.data();
  }
  EXPECT_EQ(Json::Read<std::optional<Channel>>(QByteArray("null")), std::nullopt);
  EXPECT_EQ(Json::Write(Channel{2}), "2");
}

TEST(Json, TheEmptyTextMayStandForAMember) {
  const ConsoleLines errors(ConsoleLevel::Error);
  EXPECT_EQ(Json::Read<Limit>(QByteArray(R"("")")), Limit::None);
  EXPECT_EQ(Json::Write(Limit::None), R"("")");
  EXPECT_TRUE(errors.All().empty());
}

TEST(Json, TakesKeysInAnyCaseAndRefusesWhatDoesNotFitWithoutTellingTheValue) {
  const auto sample =
      Json::Read<Sample>(QByteArray(R"({"ID":1.10,"Price":"0.10","count":null,"new":{"id":2}})"));
  EXPECT_EQ(sample.Id + ' ' + sample.Price.ToString(), "1.10 0.10");
  EXPECT_EQ(sample.Count, 7);
  for (const QByteArray& text :
       {QByteArray(R"({"price":"hunter2"})"), QByteArray(R"({"price":null})"),
        QByteArray(R"({"count":3000000000})"), QByteArray(R"({"count":1.5})"), QByteArray(R"({"tags":{}})"),
        QByteArray("{} x"), R"({"extra":)" + QByteArray(100'000, '[')}) {
    try {
      Json::Read<Sample>(text);
      ADD_FAILURE() << text.left(30).data();
    } catch (const JsonError& error) {
      EXPECT_FALSE(QString(error.what()).contains("hunter2"));
    }
  }
}

TEST(Json, ARecordStatesOnceWhichOfItsFieldsSkipNulls) {
  const QByteArray nulls = R"({"count":null,"hot":null,"price":null,"note":null,"ranks":null})";
  const auto all = [](auto... fields) { return AllSkipNull(fields...); };
  const auto numbers = [](auto... fields) { return NumbersSkipNull(fields...); };
  const auto none = [](auto... fields) { return std::tuple(fields...); };

  auto record = Json::Read<Nullable<all>>(nulls);
  EXPECT_EQ(Json::Write(record), R"({"count":7,"hot":true,"price":5.0,"note":"kept","ranks":[1]})");
  record.Note = QString();
  record.Ranks.clear();
  EXPECT_EQ(Json::Write(record), R"({"count":7,"hot":true,"price":5.0})");

  EXPECT_EQ(Json::Write(Json::Read<Nullable<numbers>>(nulls)),
            R"({"count":7,"hot":true,"price":5.0,"note":null,"ranks":[]})");
  EXPECT_THROW(Json::Read<Nullable<none>>(nulls), JsonError);
}

// Many servers write an empty text where they mean null.
TEST(Json, AnEmptyTextIsNothingWhereNoTextBelongs) {
  const auto sample = Json::Read<Sample>(
      QByteArray(R"({"id":"","tags":["",{"name":"x"}],"rank":"","parent":"","languages":"","limits":"",)"
                 R"("extra":"","note":"","count":""})"));
  EXPECT_EQ(Json::Write(sample),
            R"({"id":"","price":0.0,"hot":false,"stamp":0,"share":0.0,"way":"BANK_TRANSFER",)"
            R"("tags":[{"name":null,"weight":1},{"name":"x","weight":1}],"rank":null,)"
            R"("languages":{},"limits":{},"extra":"","note":"","count":7})");
  const auto numbers = [](auto... fields) { return NumbersSkipNull(fields...); };
  const QByteArray empty = R"({"count":"","hot":"","price":"","note":"","ranks":""})";
  EXPECT_EQ(Json::Write(Json::Read<Nullable<numbers>>(empty)),
            R"({"count":7,"hot":true,"price":5.0,"note":"","ranks":[]})");
}

TEST(Json, TheHelperWrapsListsAndKnowsWhatIsEmpty) {
  EXPECT_EQ(JsonHelper::ToJson<int>({1, 2}), R"({"Items":[1,2]})");
  EXPECT_EQ(JsonHelper::FromJson<int>(JsonHelper::ToJson<int>({1, 2}, true)), std::vector({1, 2}));
  const auto tokens = Json::Read<JsonValue>(QByteArray(R"([[], {}, "", null, 0, false, [0]])"));
  for (size_t i = 0; i < tokens.Items().size(); ++i)
    EXPECT_EQ(JsonHelper::IsNullOrEmpty(tokens.At(i)), i < 4) << i;
}

TEST(Json, ManyShortTextsAndEscapesAtEveryPlaceStayThemselves) {
  QStringList texts;
  for (int i = 0; i < 3000; ++i)
    texts << QString(i % 40, u'a') + (i % 3 ? "\"é\n" : "") + QString::number(i % 700);
  texts << ""
        << "A"
        << "a";
  EXPECT_EQ(Json::Read<QStringList>(Json::Write(texts)), texts);
}

// A server that shortens a name in the middle of an emoji sends only half of it.
TEST(Json, HalfAnEmojiSpoilsOnlyItself) {
  const std::pair<const char*, QString> cases[] = {
      {R"(\ud83d\ude00 ann \ud83d)", u"\U0001F600 ann \uFFFD"_qs},
      {R"(\ud83d***)", u"\uFFFD***"_qs},
      {R"(\uD83D\n)", u"\uFFFD\n"_qs},
      {R"(\ud83d\ud83d\ude00)", u"\uFFFD\U0001F600"_qs},
      {R"(\ud83d\\ud83d)", u"\uFFFD\\ud83d"_qs},
      {R"(\ude00\ud83d)", u"\uFFFD\uFFFD"_qs},
  };
  for (const auto& [name, read] : cases) {
    const auto list =
        Json::Read<std::vector<Tag>>(QByteArray(R"([{"name":"bob"},{"name":")") + name + R"("}])");
    ASSERT_EQ(list.size(), 2) << name;
    EXPECT_EQ(list[0].Name + list[1].Name, "bob" + read) << name;
  }
}
