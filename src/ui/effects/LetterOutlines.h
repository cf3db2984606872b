#pragma once

#include <QPainterPath>
#include <vector>

class QQuickText;

// The outline of every visible letter of a text, where the text would draw it. Markup is left out.
std::vector<QPainterPath> LetterOutlines(const QQuickText& text);
