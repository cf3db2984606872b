// The reading half of Json.h: from the events of the parser to the places in the records.

#ifdef __SSE2__
#define RAPIDJSON_SSE2
#endif
#include <rapidjson/error/en.h>
#include <rapidjson/reader.h>

#include <cstring>

#include "core/json/Json.h"

namespace json_detail {

namespace {

constexpr size_t kMaxDepth = 200;  // the reader calls itself for each level
constexpr qsizetype kBlockSize = 16;
// Marks a free slot in the hash table of a record, so no field may have this index.
constexpr uint16_t kNoField = UINT16_MAX;

// Hashes a key by its length and three of its letters. Keys that differ in letter case only get the same
// number.
uint32_t HashOf(std::string_view key) {
  if (key.empty()) return 0;
  // Setting the bit 0x20 turns capital letters into small ones. It also merges a few other
  // characters, which does no harm, because callers compare the texts after hashing.
  const auto letter = [&](size_t at) { return static_cast<uint32_t>(static_cast<uint8_t>(key[at]) | 0x20); };
  // For "Kind" the letters are k, n and d. The lowest byte stays free for the length, which is
  // added below.
  const uint32_t sample = letter(0) << 24 | letter(key.size() / 2) << 16 | letter(key.size() - 1) << 8;
  // The shift keeps the top 10 bits of the product, so the result lies between 0 and 1023. Callers
  // reduce it further to the size of their table.
  return (sample + static_cast<uint32_t>(key.size())) * 0x9E3779B1 >> 22;
}

// Compares four letters at a time. For short texts that is quicker than one call of memcmp for all of them.
inline bool Equal(std::string_view left, std::string_view right) {
  if (left.size() != right.size()) return false;
  size_t at = 0;
  for (; at + 4 <= left.size(); at += 4) {
    if (std::memcmp(left.data() + at, right.data() + at, 4) != 0) return false;
  }
  while (at < left.size() && left[at] == right[at]) ++at;
  // The loop above checks the last one to three letters. Reaching the end means that none of them
  // differed.
  return at == left.size();
}

// The rows of a list repeat their short texts (kinds, vendors, states): those share one copy.
class RecentTexts {
 public:
  static constexpr size_t kLongest = 16;

  // Takes at most kLongest bytes, since a longer text would be cut in Bytes and never match again.
  // The reference holds until another text takes the slot, so the caller copies it right away.
  const QString& Get(std::string_view utf8) {
    Slot& slot = slots_[HashOf(utf8) % slots_.size()];
    // A null Text marks a slot that was never filled. It has to be tested first, because Bytes and
    // Size hold no defined values until then.
    if (slot.Text.isNull() || !Equal({slot.Bytes.data(), slot.Size}, utf8)) {
      slot.Size = utf8.copy(slot.Bytes.data(), kLongest);
      slot.Text = enum_detail::ToQString(utf8);
    }
    return slot.Text;
  }

 private:
  struct Slot {
    QString Text;
    std::array<char, kLongest> Bytes;
    size_t Size;
  };
  std::array<Slot, 128> slots_;
};

// Puts the events of a parser into the places of the records that they belong to.
class Reader {
 public:
  // The first value of the text goes to the target itself. After that, keys and lists decide on
  // the places.
  Reader(const Type& type, void* target) : place_{&type, target, &kNoRules} { frames_.reserve(16); }

  bool Null() { return Take({Token::Null, {}}); }
  bool Bool(bool value) { return Take({value ? Token::True : Token::False, {}}); }
  bool RawNumber(const char* digits, rapidjson::SizeType size, bool) {
    return Take({Token::Number, {digits, size}});
  }
  bool String(const char* text, rapidjson::SizeType size, bool) { return Take({Token::Text, {text, size}}); }

  bool StartObject() { return Start(Token::Object); }
  bool StartArray() { return Start(Token::Array); }
  bool EndObject(rapidjson::SizeType) { return End(); }
  bool EndArray(rapidjson::SizeType) { return End(); }

  // Only chooses the place for the value that follows; Take or Start then fills it.
  bool Key(const char* text, rapidjson::SizeType size, bool) {
    // Inside a skipped value there may be no frame to look at, and the keys don't matter.
    if (skippedDepth_ != 0) return true;
    Frame& frame = frames_.back();
    const std::string_view key(text, size);
    if (frame.Fields) {
      const RecordField* const field = frame.Fields->Find(key, frame.NextField);
      // An unknown key gets a place without a type, which makes Take or Start skip its value.
      place_ = field ? Place{field->ValueType, frame.Target + field->Offset, &field->Rules} : Place{};
      // The name comes from the record's table and not from the parsed text, so it can still be
      // used in an error message later.
      field_ = field ? field->Name : std::string_view();
    } else {
      // A map has no table of fields: the key makes an entry, and the value is read straight into
      // it.
      place_ = {frame.ValueType->Element, static_cast<char*>(frame.ValueType->Insert(frame.Target, key)),
                &kNoRules};
    }
    return true;
  }

  // The parser always sends numbers as text.
  bool Int(int) { return false; }
  bool Uint(unsigned) { return false; }
  bool Int64(int64_t) { return false; }
  bool Uint64(uint64_t) { return false; }
  bool Double(double) { return false; }

  // The record field that was read last.
  std::string_view LastField() const { return field_; }

 private:
  static constexpr FieldRules kNoRules{};

  struct Place {
    const Type* ValueType = nullptr;  // null when the value is skipped
    char* Target = nullptr;
    const FieldRules* Rules = &kNoRules;
    Place() = default;
    Place(const Type* type, void* target, const FieldRules* rules)
        : ValueType(type), Target(static_cast<char*>(target)), Rules(rules) {}
  };
  struct Frame {
    const Type* ValueType;
    char* Target;
    const Record* Fields;  // the record whose fields are being read
    bool IsList;
    size_t NextField;
  };

  Place NextPlace() {
    if (!frames_.empty() && frames_.back().IsList) {
      const Frame& frame = frames_.back();
      // An element is read to its end before the next one is appended. So no open frame points
      // into an earlier element, which an append might move.
      return {frame.ValueType->Element, frame.ValueType->Append(frame.Target), &kNoRules};
    }
    return place_;
  }

  // Many servers write "" for what isn't there.
  static bool IsNothing(const Scalar& scalar, const Type* type) {
    if (scalar.Kind == Token::Null) return true;
    // An empty text is nothing for a number, but a real value for a type that takes empty texts.
    // The loop below looks through holders, because the type inside them decides.
    if (scalar.Kind != Token::Text || !scalar.Text.empty()) return false;
    while (type->Hold) type = type->Element;
    return !type->TakesEmptyText;
  }

  bool Take(Scalar scalar) {
    if (skippedDepth_ != 0) return true;
    Place place = NextPlace();
    if (!place.ValueType) return true;
    // The shortcut for plain text fields. Longer texts, and texts inside a holder, take the
    // general way below.
    if (place.ValueType == &kType<QString> && scalar.Kind == Token::Text &&
        scalar.Text.size() <= RecentTexts::kLongest) {
      *reinterpret_cast<QString*>(place.Target) = recentTexts_.Get(scalar.Text);
      return true;
    }
    if (IsNothing(scalar, place.ValueType)) {
      if (place.Rules->SkipsNull) return true;
      // From here on "" and null are the same, so ReadScalar has one case less to tell apart.
      scalar = {Token::Null, {}};
    } else {
      // Holders are filled only for a real value. A null goes to the holder itself, so that an
      // optional can end up empty instead of holding a default.
      while (place.ValueType->Hold) {
        place.Target = static_cast<char*>(place.ValueType->Hold(place.Target));
        place.ValueType = place.ValueType->Element;
      }
    }
    place.ValueType->ReadScalar(place.Target, scalar, *place.Rules);
    return true;
  }

  bool Start(Token kind) {
    // Skipped levels count too, because the parser calls itself for them as well. 200 open levels
    // are accepted, and the 201st throws.
    if (frames_.size() + skippedDepth_ >= kMaxDepth) throw JsonError("nested too deeply");
    // The raised count is never 0, so the parser gets true and goes on.
    if (skippedDepth_ != 0) return ++skippedDepth_;
    Place place = NextPlace();
    if (!place.ValueType) return ++skippedDepth_;
    while (place.ValueType->Hold) {
      place.Target = static_cast<char*>(place.ValueType->Hold(place.Target));
      place.ValueType = place.ValueType->Element;
    }
    const Type& type = *place.ValueType;
    if (kind == Token::Object && type.GetRecord) {
      // A record is not emptied first, so fields whose keys are missing keep what they have.
      frames_.push_back({&type, place.Target, &type.GetRecord(), false, 0});
    } else if (kind == Token::Object ? type.Insert != nullptr : type.Append != nullptr) {
      type.Open(place.Target, kind);
      frames_.push_back({&type, place.Target, nullptr, kind == Token::Array, 0});
    } else {
      // The bracket doesn't fit the type, for example an array where a number belongs. ReadScalar
      // gets just the kind and may throw; if it returns, the content is skipped up to the matching
      // bracket.
      type.ReadScalar(place.Target, {kind, {}}, *place.Rules);
      ++skippedDepth_;
    }
    return true;
  }

  bool End() {
    if (skippedDepth_ != 0) {
      --skippedDepth_;
      return true;
    }
    // A copy, because pop_back() destroys the frame while its type and target are still needed.
    const Frame frame = frames_.back();
    frames_.pop_back();
    // Inner records end before the outer one, so an outer AfterRead finds its parts complete.
    if (frame.ValueType->AfterRead) frame.ValueType->AfterRead(frame.Target);
    return true;
  }

  Place place_;
  std::vector<Frame> frames_;
  // The number of open brackets within a value that is being skipped; 0 while values are taken in.
  size_t skippedDepth_ = 0;
  std::string_view field_;
  RecentTexts recentTexts_;
};

// Replays a value that is already parsed as the events of a parser, so that both sources follow
// the same rules. Errors come as exceptions, which is why the results of the calls are ignored.
// The depth is bounded, because StartArray and StartObject throw before their content is visited.
void Feed(const JsonValue& value, Reader& reader) {
  const auto size = [](const QByteArray& text) { return static_cast<rapidjson::SizeType>(text.size()); };
  switch (value.GetKind()) {
    case JsonValue::Kind::Null:
      reader.Null();
      return;
    case JsonValue::Kind::Bool:
      reader.Bool(value.ToBool());
      return;
    case JsonValue::Kind::Number: {
      const QByteArray digits = value.ToText().toUtf8();
      reader.RawNumber(digits.constData(), size(digits), true);
      return;
    }
    case JsonValue::Kind::Text: {
      const QByteArray text = value.ToText().toUtf8();
      reader.String(text.constData(), size(text), true);
      return;
    }
    case JsonValue::Kind::Array:
      reader.StartArray();
      for (const auto& item : value.Items()) Feed(item, reader);
      reader.EndArray(0);
      return;
    case JsonValue::Kind::Object:
      reader.StartObject();
      for (const auto& [name, member] : value.Members()) {
        const QByteArray key = name.toUtf8();
        reader.Key(key.constData(), size(key), true);
        Feed(member, reader);
      }
      reader.EndObject(0);
      return;
  }
}

// A server that shortens a name may cut an emoji in two and write "\ud83d" without its second half.
QByteArray WithoutHalfEmojis(QByteArray text) {
  // The top six bits tell the halves apart: D800 to DBFF give 0x36 and DC00 to DFFF give 0x37, so
  // d83d is a first half. Fewer than four digits can't reach these numbers. A first half is
  // therefore complete, and looking at + 6 stays within the text.
  const auto isHalf = [&](qsizetype at, uint first) {
    return QByteArrayView(text).sliced(at).startsWith("\\u") &&
           text.mid(at + 2, 4).toUInt(nullptr, 16) >> 10 == first >> 10;
  };
  for (qsizetype at = text.indexOf('\\'); at >= 0; at = text.indexOf('\\', at)) {
    const bool isFirst = isHalf(at, 0xD800);
    if (isFirst && isHalf(at + 6, 0xDC00)) {
      // Both halves are there, so the whole pair of 2 * 6 characters is passed over unchanged.
      at += 12;
    } else {
      if (isFirst || isHalf(at, 0xDC00)) text.replace(at, 6, "\\ufffd");
      at += 2;
    }
  }
  return text;
}

// Runs the steps and turns any standard exception into a JsonError that names the last field.
// After an unknown key, or before the first one, there is no name and the message stays as it is.
template <class Steps>
auto NamingTheField(const Reader& reader, Steps steps) {
  try {
    return steps();
  } catch (const std::exception& error) {
    const std::string_view field = reader.LastField();
    throw JsonError(field.empty() ? std::string(error.what())
                                  : "at '" + std::string(field) + "', " + error.what());
  }
}

// False when half an emoji has stopped it.
bool Parse(const Type& type, void* target, const QByteArray& text) {
  // The parser writes into its input, and reads it in blocks that may reach beyond the end.
  QByteArray buffer;
  // Works on a copy, so the caller's text is still whole for a second try. The extra zero bytes
  // end the text and give the block reads room.
  buffer.reserve(text.size() + kBlockSize);
  buffer.append(text).append(kBlockSize, '\0');
  char* start = buffer.data();
  // Passes over the UTF-8 byte order mark, which the parser would reject. Offsets in errors then
  // count from behind it.
  if (text.startsWith("\xEF\xBB\xBF")) start += 3;
  rapidjson::InsituStringStream stream(start);
  rapidjson::Reader parser;
  Reader reader(type, target);
  return NamingTheField(reader, [&] {
    constexpr auto kFlags = rapidjson::kParseInsituFlag | rapidjson::kParseNumbersAsStringsFlag;
    const auto result = parser.Parse<kFlags>(stream, reader);
    // Reported by the result instead of an exception, because the caller can mend this and try
    // again.
    if (result.Code() == rapidjson::kParseErrorStringUnicodeSurrogateInvalid) return false;
    if (result.IsError()) {
      throw JsonError(std::string(rapidjson::GetParseError_En(result.Code())) + " (at " +
                      std::to_string(result.Offset()) + ")");
    }
    return true;
  });
}

}  // namespace

Record::Record(std::vector<RecordField> fields) : Fields(std::move(fields)) {
  // A power of two, so that a mask can replace the division, and at least three times the number
  // of fields: 10 fields get 32 slots. That leaves free slots, without which the searches would
  // not end.
  size_t size = 4;
  while (size < Fields.size() * 3) size *= 2;
  Slots.assign(size, kNoField);
  for (size_t i = 0; i < Fields.size(); ++i) {
    // A taken slot sends the field on to the next free one, and from the last slot to the first.
    // Find has to walk the same way.
    size_t slot = HashOf(Fields[i].Name) & (size - 1);
    while (Slots[slot] != kNoField) slot = (slot + 1) & (size - 1);
    Slots[slot] = static_cast<uint16_t>(i);
  }
}

const RecordField* Record::Find(std::string_view key, size_t& next) const {
  // Servers often write their keys in the order of the table. Then one comparison is enough and
  // nothing is hashed.
  if (next < Fields.size() && Equal(Fields[next].Name, key)) return &Fields[next++];
  const RecordField* inOtherCase = nullptr;
  // A free slot ends the search, because a field with this hash would have been put there or
  // earlier.
  for (size_t slot = HashOf(key) & (Slots.size() - 1); Slots[slot] != kNoField;
       slot = (slot + 1) & (Slots.size() - 1)) {
    const RecordField& field = Fields[Slots[slot]];
    if (Equal(field.Name, key)) {
      // The next key is expected behind this field, so the quick way works again after a gap or a
      // change of order.
      next = Slots[slot] + 1;
      return &field;
    }
    // Kept only as a second choice: with the fields "id" and "ID", the key "ID" passes the first
    // and still finds its exact match. The key "Id" gets the one met first.
    if (!inOtherCase && EqualInAnyCase(field.Name, key)) inOtherCase = &field;
  }
  return inOtherCase;
}

void ReadInto(const Type& type, void* target, const QByteArray& text) {
  // The mending costs another pass over the text, so it is done only after the parser has stopped
  // at half an emoji.
  if (!Parse(type, target, text)) Parse(type, target, WithoutHalfEmojis(text));
}

// Needs neither a buffer nor the second try, because the value is parsed already. Errors name the
// field in the same way.
void ReadInto(const Type& type, void* target, const JsonValue& value) {
  Reader reader(type, target);
  NamingTheField(reader, [&] { Feed(value, reader); });
}

}  // namespace json_detail
