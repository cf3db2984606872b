#pragma once

// Settles the skin that the site asks for, as far as the layout admits it. Anything else keeps the current
// one.
void SetAPISwitchThemeStyle();
