import QtQuick
import Scene
import Ui

WindowFrame {
    id: page
    property string host
    readonly property real tile: (width - 2 * Style.margin - 3 * Style.gap) / 4
    readonly property url local: Qt.resolvedUrl("../../../shipped/app_logo.png")

    component: "PicturesPage"
    title: "Pictures"

    component Caption: Label { color: Skin.textMuted; font.pixelSize: Style.caption; topPadding: Style.gap }
    component Cover: RemotePicture {
        property string path
        width: page.tile
        height: page.tile * 4 / 3
        radius: Style.radius
        url: page.host ? page.host + path : ""
    }
    component Gif: GifPicture { property string path; objectName: "Gif"; width: 64; height: 64 }
    component Wide: UrlPicture { property string path; objectName: "UrlImage"; width: 2 * page.tile + Style.gap }
    component Free: UrlIcon { property string path; objectName: "UrlIcon"; width: 56; height: 56 }

    Column {
        x: Style.margin
        y: Style.gap
        spacing: Style.gap

        Caption { text: "PNG, JPEG, WebP, a second tile of the same picture" }
        Row {
            spacing: Style.gap
            Cover { path: "games/1001_en_US.png" }
            Cover { path: "games/1002_en_US.jpg" }
            Cover { path: "games/1005_en_US.webp" }
            Cover { path: "games/1001_en_US.png" }
        }
        Caption { text: "Loading, missing, torn, fallback" }
        Row {
            spacing: Style.gap
            Cover { path: "slow/cover.png" }
            Cover { path: "games/none.png" }
            Cover { path: "torn/games/1003.jpg" }
            Cover { path: "games/none.png"; fallback: page.local; fillMode: Picture.Fit }
        }
        Caption { text: "GIF, animated WebP, loading, avatar with a pulsing dot" }
        Row {
            spacing: Style.pad
            Gif { path: "gift.gif" }
            Picture { property string path: "gift.webp"; objectName: "Webp"; width: 64; height: 64 }
            Gif { path: "slow/gift.gif" }
            Cover {
                path: "avatars/3.png"
                width: 64
                height: 64
                radius: 32
                PulsingDot { x: 50; y: 4 }
            }
        }
        Caption { text: "At the page's width, and its placeholder" }
        Row {
            spacing: Style.gap
            Wide { id: wide; path: "banners/jackpot_en_US.png" }
            Wide { path: "banners/none.png"; placeholderHeight: wide.height }
        }
        Caption { text: "Free-standing: shown, loading, local" }
        Row {
            spacing: Style.pad
            Free { path: "icons/gem.png" }
            Free { path: "slow/icon.png" }
            Free { path: "icons/none.png"; localSprite: "logo" }
        }
    }
}
