#pragma once

// The display form of whole Bengali texts for a legacy font: placeholders, tags and punctuation stay, Latin
// letters move to the places where such a font keeps them. Our fonts are no legacy fonts and would show
// nonsense: screens go through TextExtensions::StringTranscode, which knows.

#include <QString>
#include <QStringList>

#include "localization/TextData.h"

namespace BengaliConverterTools {

// Takes Unicode only: a converted text can't be told from Latin, so never convert twice.
QString ExceptionHandle(const QString& text);
QStringList Split(const QString& text);
QString GetAsciiBengaliFromUnicodeText(const QString& text);
QString EncodeLettersToPrivateUnicode(QString text);

bool IsEnglish(const QString& text);
bool IsBengali(const QString& text);
bool IsPureEnglishText(const QString& text);

// Fills "{ name }", also with blanks inside the braces; names without a value stay.
QString FormatWithAnonymousObject(const QString& format, const TextData& values);
// Fills the placeholders in the library's text of that key, also those with blanks inside the braces.
QString FixInvalidPlaceholders(const QString& key, const TextData& data);

}  // namespace BengaliConverterTools
