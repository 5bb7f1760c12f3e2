// A walk through the program: says in plain words what happens, and saves a picture of each screen.
#pragma once

#include <string>

#include "tests/kit/Stage.h"

class Walk : public Stage {
public:
    // Pictures go to this folder, which is made anew.
    explicit Walk(std::string pictures);

    // As on the stage; then the keyboard goes, and with it the line that blinks behind the text.
    void Type(std::string_view shown, const std::string& text);
    void Say(const std::string& line);
    // Says it and saves the picture "NN-name.png".
    void Show(const std::string& name, const std::string& line);
    // What must hold for the walk to be worth anything. A failure is said at once and ends in `Finish`.
    void Expect(bool holds, const std::string& what);
    // The program's exit code.
    int Finish();

private:
    std::string m_pictures;
    int m_count = 0, m_failures = 0;
};

// Each file in demo/chapters/ is a program of its own, and has this function.
void Play(Walk& walk);
