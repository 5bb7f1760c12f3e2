// Pop-ups that are one downloaded picture.
#pragma once

#include "framework/PZGameLayer.h"
#include "lobby/news/shared/NewsAction.h"
#include "lobby/news/shared/NewsFile.h"

// What such a pop-up shows and where it leads.
struct PopupPicture {
    // Under the picture.
    struct Button {
        bool isOn = false;
        std::pair<int, int> versions = {};  // of the application, both included
        TimeSpan time = {};
        Vec2 place = {};
        std::string caption = {};
        float scale = 1;
        NewsAction action = {};

        bool ShowsNow() const;
    };

    std::string name;                   // of its file
    std::vector<Rect> closeAreas = {};  // in the picture's own points
    NewsAction action = {.id = -1};     // of a tap on the rest; below 0 nothing happens
    Button button = {};

    static PopupPicture Read(const NewsFile& file, const char* nameKey);
    // Says in the log why not.
    bool IsThere(const char* decider) const;
};

// Shows the picture over a dark screen. If that can't be done, or the player closes it, the chain of pop-ups
// goes on. A picture that offers no way out is closed by any tap.
class ImagePopup : public PZGameLayer {
public:
    bool onTouchBegan(Touch* touch, Event* event) override;

protected:
    // How the player leaves it, and what it is, as the server counts them.
    enum PictureUse { kPictureClosed, kPictureFollowed };
    enum PictureKind { kActivityPicture, kBulletinPicture };

    // False if there is no readable picture; the window is leaving then.
    bool ShowPicture(const PopupPicture& picture, bool withButton = false);
    // The player leaves by the close area, or by the button.
    virtual void ReportClose(int buttonAction) {}
    virtual void ReportGo(int buttonAction) {}

    bool m_isModal = true;  // else touches beside the picture go to what lies behind

private:
    void AddGoButton();
    bool HasWayOut() const;
    void OnBtnClose();
    void OnClickGoBtn();
    void EnterNext();
    void Leave(const NewsAction& action);

    PopupPicture m_picture;
    WeakRef<Sprite> m_pPicture;
    bool m_hasButton = false, m_isLeaving = false;
};
