// Short names for what nearly every screen asks for. For source files; headers spell them out.
#pragma once

#include "common/LobbyTexts.h"
#include "framework/FormatText.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "platform/OsApiBase.h"

inline VK_LogicLayer& Logic() { return *VK_LogicLayer::shareLogicLayer(); }
inline UserInfoDef& User() { return VK_LogicLayer::m_UserInfo; }
inline OsApiBase& Platform() { return *OsApiBase::shareOsApi(); }
inline bool HasFlag(int bit) { return VK_LogicLayer::GetUserInfoFlagOneBit(bit) != 0; }
inline const std::string& LobbyText(int number) { return VK_QvGameText::g_szGameText[number]; }
inline const std::string& ActivityText(int number) { return VK_QvActivityTTFText::g_szActivityText[number]; }
inline const std::string& ButtonText(int number) { return VK_QvGameBtnText::g_szGameBtnText[number]; }
inline int WallSeconds() { return static_cast<int>(Clock::wallSeconds()); }
// For pauses, which go on whatever the player does to the date.
inline int BootSeconds() { return static_cast<int>(Clock::bootSeconds()); }
// A key of a store, with the player's id in its placeholder.
inline std::string ForUser(const char* key) { return FormatText(key, User().iUserID); }
