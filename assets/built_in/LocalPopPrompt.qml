import Ui

Prompt {}
