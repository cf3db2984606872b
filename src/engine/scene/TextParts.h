#pragma once

// Takes a long text apart, so that no screen waits for all of it to be laid out.

#include <QStringList>

namespace TextParts {

// Parts of at most so many letters, which begin at a new line or a new word where there is one. The line
// breaks between them are left out.
QStringList Split(const QString& text, qsizetype most);

}  // namespace TextParts
