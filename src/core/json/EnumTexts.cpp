/*
 * Finds the members of an enumeration by value, name, text or description, for translating between
 * numbers and texts. Each search walks the rows of the table: from a value the last match wins,
 * from a text the first. A value without a row is given as its number, so it is not lost.
 */
#include "core/json/EnumTexts.h"

namespace enum_detail {

namespace {

bool Equal(QStringView left, std::string_view right) {
  return left.compare(QLatin1StringView(right.data(), static_cast<qsizetype>(right.size())),
                      Qt::CaseInsensitive) == 0;
}

// The empty text is a text like any other.
std::string_view TextOrName(const Member& member) {
  // A row without a text has a null data pointer, whereas "" has a valid one. Testing with empty()
  // would mix up the two.
  return member.Text.data() ? member.Text : member.Name;
}

}  // namespace

const Member* Info::FindValue(int64_t value) const {
  // Goes backwards, because of members with the same value the last one's text counts.
  for (auto member = Members.rbegin(); member != Members.rend(); ++member) {
    if (member->Value == value) return &*member;
  }
  return nullptr;
}

const Member* Info::FindName(QStringView name) const {
  for (const auto& member : Members) {
    if (Equal(name, member.Name)) return &member;
  }
  return nullptr;
}

const Member* Info::FindText(QStringView text) const {
  for (const auto& member : Members) {
    if (Equal(text, TextOrName(member))) return &member;
  }
  return nullptr;
}

const Member* Info::FindNameOrDescription(QStringView text) const {
  const QByteArray exact = text.toUtf8();
  const std::string_view wanted(exact.constData(), static_cast<size_t>(exact.size()));
  for (const auto& member : Members) {
    // The check for empty() keeps an empty text from matching each member that has no description.
    if (member.Name == wanted || (!member.Description.empty() && member.Description == wanted))
      return &member;
  }
  return nullptr;
}

QString Info::TextOf(int64_t value) const {
  const Member* const member = FindValue(value);
  return member ? ToQString(TextOrName(*member)) : QString::number(value);
}

QString Info::NameOf(int64_t value) const {
  const Member* const member = FindValue(value);
  return member ? ToQString(member->Name) : QString::number(value);
}

}  // namespace enum_detail
