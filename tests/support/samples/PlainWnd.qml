import Ui

WindowFrame { component: "PlainWnd" }
