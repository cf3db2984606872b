import QtQuick
import Scene

// For a window that holds the form; code binds it as Part<PopupPhoneVerification>.
SceneObject {
    component: "PopupPhoneVerification"
    height: form.height

    PhoneVerificationForm { id: form; width: parent.width }
}
