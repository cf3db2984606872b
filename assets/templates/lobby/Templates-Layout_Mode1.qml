import QtQuick

LobbyScene {}
