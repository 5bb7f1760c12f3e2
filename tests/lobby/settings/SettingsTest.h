// A player in the lobby, whose device knows of the small picture.
#pragma once

#include <gmock/gmock.h>

#include "lobby/logic/Shorthands.h"
#include "lobby/main/FeatureWindows.h"
#include "lobby/main/VK_QvLobbyLayer.h"
#include "tests/lobby/settings/SettingsArt.h"
#include "tests/visit/VisitTest.h"

class SettingsTest : public VisitTest {
protected:
    struct Device : Phone {
        std::string sdkThirdGetCommInfo(const std::string& type, const std::string& what) override {
            if (what == "open_pip_limit" || type == "device_pip_flag_set") told.push_back(what);
            return what == "device_can_pip" || (what == "check_pip_open" && permitsPip) ? "1" : "";
        }
        void facebookLogingOut() override { told.push_back("logged out"); }
        bool permitsPip = false;
        std::vector<std::string> told;
    };

    SettingsTest() : VisitTest("10,11,12,13,80,87", InstallPhone<Device>()) { WriteSettingsArt(shipped); }

    static VK_QvLobbyLayer& Lobby() { return *VK_QvLobbyLayer::sharedLobbyLayer(); }
    static LobbyInfoDef& Info() { return VK_LogicLayer::m_LobbyInfo; }
    static void SetFlags(std::initializer_list<int> bits, bool on = true) {
        for (const int bit : bits) VK_LogicLayer::SetUserInfoFlagOneBit(bit, on);
    }
    void ChooseInMenu(const char* entry) {
        Answer("pBtnSet");
        Answer(entry);
    }
    void OpenSettings() { ChooseInMenu("pBtnSettings"); }
    bool ReachesLogin() {
        const bool isThere = RunUntil([&] { return Find("pBtnGuestLogin") != nullptr; }, 3);
        StepSeconds(1);
        return isThere;
    }

    Device& device = static_cast<Device&>(*phone);
};
