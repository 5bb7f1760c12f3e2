#include "demo/Walk.h"

#include <cstdio>
#include <filesystem>

#include "framework/FormatText.h"

Walk::Walk(std::string pictures) : m_pictures(std::move(pictures)) {
    std::filesystem::remove_all(m_pictures);
    std::filesystem::create_directories(m_pictures);
}

void Walk::Type(std::string_view shown, const std::string& text) {
    Stage::Type(shown, text);
    CloseKeyboard();
}

void Walk::Say(const std::string& line) {
    std::printf("%s\n", line.c_str());
    std::fflush(stdout);
}

void Walk::Show(const std::string& name, const std::string& line) {
    const std::string file = FormatText("%02d-%s.png", ++m_count, name);
    const bool saved = Screenshot(m_pictures + "/" + file);
    Say(line + (saved ? " [" + file + "]" : " [no picture: this machine can't draw]"));
}

void Walk::Expect(bool holds, const std::string& what) {
    if (holds) return;
    ++m_failures;
    Say("FAILED: " + what);
}

int Walk::Finish() {
    if (m_failures > 0) {
        Say(std::to_string(m_failures) + " things went wrong.");
        return 1;
    }
    Say("Pictures are in " + m_pictures + "/");
    return 0;
}
