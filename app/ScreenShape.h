// Where things stand on screens of all shapes.
#pragma once

#include <string>

#include "framework/framework.h"

// What "pt_base_ip5.conf" says: the size that screens are designed for, and the places of shared dialogs.
struct BasePT {
    static inline int g_iWindowWidth = 0, g_iWindowHeight = 0;  // the design, before it's stretched
    static inline int g_iDesignWidth = 0, g_iDesignHeight = 0;  // the design as it's used
    static inline float g_fContentScaleFactor = 0;

    static inline Vec2 g_ptMsgBoxLeftBtn, g_ptMsgBoxRightBtn, g_ptMsgBoxCenterBtn, g_ptMsgBoxLabelPos,
        g_ptMsgBoxXBtn;
    static inline Size g_sizeMsgBoxStrSize, g_sizeMsgBoxBlock;
    static inline float g_fShareBtnY = 0;
    static inline int g_iShareBtnXGap = 0;
    static inline Vec2 g_ptShareCancelBtn;
    static inline float g_fShareMoveTime = 0;

    // False if the file lacks the size or the scale.
    static bool GetPositionInfo(const std::string& file);
};

class ScreenShape {
public:
    ScreenShape() = delete;

    // Whether there is a design: the usual file tells its size. Without it nothing can be shown.
    static bool HasDesign();
    // Reads the file and stretches the design to the shape of the window. False (and a box of the system) if
    // the file lacks the size or the scale; then all stays as it was.
    static bool ReadBasePT(bool landscape, const std::string& file);
    // The same with the usual file; the window then shows the design.
    static void SetDefaultDesignSize(bool landscape);
    // Turns the device and the design. It waits until the screen has turned, 3 seconds at most; if it
    // doesn't, all of the design still shows.
    static void ChangeDeviceOrientation();
    // The same for the scene, unless it lies or stands so already.
    static void Turn(bool toLandscape);

    // How the design fills the window: 2 all of it is shown, 0 it's stretched.
    static int GetScreenResolution();
    // Whether the window is a long one.
    static bool JudgeIP5Conf();

    // Designs don't become wider than this for a height of 720. False once the shape is known.
    static bool SetMaxWidthFor720(int width);
    // Moves a place to the edges it belongs to.
    enum Edge { kLeft = 1, kRight = 2, kTop = 4, kBottom = 8 };
    static Vec2 ExAdjustPos(Vec2 place, int edges);

private:
    // Takes the screen as it is now; with `check` only if it has turned.
    static bool WhileChangeFrameSize(bool toLandscape, bool check);
};
