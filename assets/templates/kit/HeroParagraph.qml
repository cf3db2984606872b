import QtQuick
import Scene
import Ui

Paragraph {
    horizontalAlignment: Text.AlignHCenter
    color: Skin.onHeroMuted
}
