// Tests that play the whole application, on a device that notes what it's asked.
#pragma once

#include <array>
#include <string>
#include <vector>

#include "common/BaseText.h"
#include "framework/Windows.h"
#include "framework/net/WebMessageHead.h"
#include "platform/OsApiBase.h"
#include "tests/kit/GameTest.h"
#include "tests/visit/Visit.h"

class VisitTest : public GameTest {
protected:
    struct Phone : OsApiBase {
        int GetNetStatusID() override { return network; }
        void OpenBrowser(const std::string& url) override { browser = url; }
        void GameShare(int, const std::string&, const std::string&, const std::string&,
                       const std::string& url, const std::string&, const std::string&, const std::string&,
                       int, const std::string&) override {
            shareUrl = url;
        }
        int network = 2;
        std::string browser, shareUrl;
    };
    template <class Device = Phone>
    static Device* InstallPhone() {
        OsApiBase::Install(std::make_unique<Device>());
        return static_cast<Device*>(OsApiBase::shareOsApi());
    }

    explicit VisitTest(const std::string& games = "10,11,12,13,80,87", Phone* device = InstallPhone())
        : phone(device), visit(*this, games) {}
    ~VisitTest() override {
        for (const std::string& window : m_stoodIn)
            Windows::Add(window, [](const WindowRequest&) { return nullptr; });
    }

    void LogIn() { ASSERT_TRUE(visit.Start() && visit.LogInAsGuest()); }

    // What the message box says; empty without one.
    std::string Message() const { return Find("MsgBoxBg") ? TextOf("MsgBoxBg") : ""; }
    // Taps, and waits for what that brings.
    void Answer(std::string_view button) {
        Tap(button);
        StepSeconds(0.5f);
    }
    void CollectAward() {
        StepSeconds(2);
        if (Find("BtnGreen")) Tap("BtnGreen");  // some go by themselves
        StepSeconds(3);
    }
    static int Stored(const std::string& key) { return UserDefault::getInstance()->getIntegerForKey(key); }

    // From now on these windows are empty, and `opened` tells which were asked for.
    void StandInFor(std::initializer_list<const char*> windows) {
        for (const char* window : windows) {
            m_stoodIn.push_back(window);
            Windows::Add(window, [this, window](const WindowRequest&) {
                opened.push_back(window);
                return Node::create();
            });
        }
    }

    // What the server has been told of the player's doings, by LogUse.
    struct Record {
        int state, subState = 0;
        std::array<int, 3> values{};
        std::string text1 = {}, text2 = {};
        bool operator==(const Record&) const = default;
        friend void PrintTo(const Record& it, std::ostream* out) {
            *out << it.state << "/" << it.subState << testing::PrintToString(it.values) << it.text1 << ","
                 << it.text2;
        }
    };
    std::vector<Record> Records() {
        constexpr int kGameState = 18;
        std::vector<Record> records;
        for (const std::string& message : visit.server.Messages(kGameState)) {
            ByteReader reader(AsBytes(message).subspan(sizeof(TXWebMsgHead)));
            const int subState = reader.Read<int>();
            records.push_back({reader.Read<int>(), subState, reader.Read<std::array<int, 3>>(),
                               reader.ReadText(12), reader.ReadText(12)});
        }
        return records;
    }

    Phone* const phone;
    Visit visit;
    std::vector<std::string> opened;

private:
    std::vector<std::string> m_stoodIn;
};
