#pragma once

// Small layout jobs of windows. Each lays out what it measures first, so none has to wait for a frame.

#include <functional>

class LayoutElementMax;
class PictureItem;
class QQuickItem;
class ScrollViewItem;
class TextItem;

namespace UIMoneBehaviourUtils {

// Makes the picture as wide as the target and keeps its proportions; one that is still loading, when it
// comes.
void SetImageScaling(const QQuickItem& targetRect, PictureItem& image);

// Puts the item right after the text's last character, in the middle of that line. Not for an empty text.
void UIFollowText(TextItem& text, QQuickItem& rect);

// Adds fixHeight to the element's minimum height for each line after the first.
void ResizeObjectByTextLines(TextItem& text, LayoutElementMax& fixUIObj, double fixHeight,
                             const std::function<void(int lines)>& otherActByTextLines = {});

// Glides until the target stands at the view's start, or the content ends.
void ScrollToChild(ScrollViewItem& scrollRect, const QQuickItem& target, double duration);

}  // namespace UIMoneBehaviourUtils
