// A newer version of the application, for screens that offer it after the login.
#pragma once

// As the last check of the version has told.
bool HasNewerVersion();
// The player wants it. A package is fetched by the login, so all starts anew; any other link opens in the
// browser.
void GetNewerVersion();
