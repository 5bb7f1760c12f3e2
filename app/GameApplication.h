// The application as the platform starts, pauses and resumes it.
#pragma once

#include "framework/framework.h"

// Posted through the notification centre.
inline constexpr char g_strAppEnterBack[] = "enter_background";
// Not after an absence so long that everything starts anew.
inline constexpr char g_strAppEnterFore[] = "enter_foreground";

// The platform makes one, gives the engine its window, and then starts it.
class GameApplication : public Application {
public:
    ~GameApplication() override;

    bool applicationDidFinishLaunching() override;
    void applicationDidEnterBackground() override;
    void applicationWillEnterForeground() override;

private:
    bool m_bEnterBackGround = false;
};
