// The lobby's settings.
#pragma once

#include <functional>

#include "framework/PZGameLayer.h"

class VK_QvLobbyLayer;

// Switches for music and sound, a row for each thing about the account and the application, log-out and
// cleaning. The switches act and are saved at once.
class VK_QvSetLayer : public PZGameLayer {
public:
    // --- VK_QvSetLayer.cpp: the window, its switches and buttons
    void onEnter() override;

    // --- SettingRows.cpp
    // Whether any row has a red dot.
    static bool CanShowSetRedPoint();
    static bool CanShowGwRedPoint();
    static bool CanShowPipRedPoint();
    static bool CanShowUpdatePoint();
    // The player has chosen another mode for the small picture.
    void CallBackChangePipText(int mode);

private:
    void AddPlayer();
    void AddButtons();
    void RefreshMusicSoundBtn();
    void onBtnMusic();
    void onBtnSound();
    void onBtnLogout();
    void onBtnDelete();
    void onBtnClean();

    class Row;
    void AddRows();
    void FillPasswordRow(Row row);
    void FillPhoneRow(Row row);
    void FillPipRow(Row row);
    void onBtnPassword();
    void onBtnPhone();
    void onBtnFanWeb();
    void onBtnGWWeb();
    void onBtnPip();
    void onBtnUpdate();
    // The window makes room for what the lobby opens.
    void HandOver(const std::function<void(VK_QvLobbyLayer&)>& open);

    WeakRef<Node> m_pRoot, m_pWebsiteRow, m_pPipRow;
    WeakRef<Label> m_pPipLabel;
    int m_iPipMode = 0;
};
