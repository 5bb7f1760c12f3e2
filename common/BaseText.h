// The texts that every screen shares. The shell loads them when the language is known.
#pragma once

#include "common/TextTable.h"

inline LanguageTable g_szBaseText{"vorn_com_text_%d.conf"};
