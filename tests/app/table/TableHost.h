// Stands in for the view of a table game and notes what its widgets ask for.
#pragma once

#include <string>
#include <vector>

#include "app/Callbacks.h"
#include "app/table/TopBarPictures.h"
#include "framework/FormatText.h"

struct TableHost : ns_agame_qv_game::IGameCallBack {
    std::vector<std::string> calls;
    int roomType = 0;

    // What was asked for since the last time, in one text.
    std::string Take() {
        std::string all;
        for (const std::string& call : calls) all += (all.empty() ? "" : ", ") + call;
        calls.clear();
        return all;
    }
    std::string CallBackGetTopLayerUIFileName(ENUM_TOP_UI_ID picture) override {
        return TopBarPicture(picture);
    }
    int GetRoomType() override { return roomType; }
    void CallBackSendFaceAni(int face, int target) override { Note("throw %d at %d", face, target); }
    void CallBackGameStart() override { Note("start"); }
    void CallBackGameEndAuto(int choice) override { Note("after hand %d", choice); }
    void CallBackClickQuickToLobby() override { Note("lobby"); }
    void CallBackChangeTable(int) override { Note("change"); }
    void CallBackStandUp() override { Note("stand up"); }
    void CallBackShowRule() override { Note("rules"); }
    void CallBackSendMyFace(int face) override { Note("face %d", face); }
    void CallBackSendQuickChat(int, int number, const std::string& text) override {
        Note("say %d %s", number, text);
    }

private:
    template <class... Values>
    void Note(const char* line, const Values&... values) {
        calls.push_back(FormatText(line, values...));
    }
};
