#pragma once

// Changes to the skin that the site asks for, if the layout admits it. Otherwise the current skin stays,
// unless the layout doesn't admit that one either.
void SetAPISwitchThemeStyle();
