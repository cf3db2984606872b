import QtQuick
import Scene
import Ui

// Running text of any length, such as news, rules and terms. Far below what can be seen it isn't laid out yet.
Paragraph { article: true }
