import QtQuick
import Scene
import Ui
import "../../kit"

WindowFrame {
    id: page
    objectName: "ThreeRechargeBonusTerms"
    property bool hasCustomRules: false

    component: "ThreeRechargeBonusTerms"

    ScrollView {
        anchors.fill: parent
        padding: Style.pad

        PageColumn {
            spacing: 12

            RemotePicture {
                objectName: "TitleImage"
                width: parent.width
                height: hasPicture && implicitWidth > 0 ? width * implicitHeight / implicitWidth : width * 0.42
                visible: status !== PictureSlot.Failed
                radius: Style.radiusLarge
            }
            TermsCard { icon: "redeem"; titleKey: "ThreeRechargeTermsOverview"; Paragraph { objectName: "OverviewText"; color: Skin.text } }
            TermsCard {
                icon: "schedule"
                titleKey: "ThreeRechargeTermsTimes"
                Paragraph { objectName: "ConditionsText" }
                Paragraph { objectName: "ValidityPeriodText" }
            }
            TermsCard { visible: wagering.text !== ""; icon: "casino"; titleKey: "SevenDayValidBets"; Paragraph { id: wagering; objectName: "WageringText" } }
            TermsCard {
                Paragraph { objectName: "ApplicationsText"; textKey: "ThreeRechargeTermsApplyOnce" }
                Paragraph { objectName: "ModifyTitleText" }
            }
            TermsCard {
                objectName: "WebviewArea"
                visible: page.hasCustomRules
                icon: "description"
                titleKey: "ActivityRulesTitle"
                Column { objectName: "originTextObj"; width: parent.width; Article { objectName: "CustomRulesText" } }
                WebPage { width: parent.width; visible: false }
            }
        }
    }
}
