// How a lower room opens a window of a higher one without knowing it.
#pragma once

#include <functional>
#include <string>

#include "framework/framework.h"

// What windows may want to know from whoever opens them. What each one reads stands
// beside its name, in the headers that end in Windows.h.
struct WindowRequest {
    int kind = 0;        // one of the window's forms or pages
    int id = 0;          // the game, player or activity that it's about
    int64_t amount = 0;  // coins, mostly
    std::string text = {};
    Node* host = nullptr;  // the screen that opens it and hears of what happens there
};

class Windows {
public:
    using Factory = std::function<Node*(const WindowRequest& request)>;

    // A second factory of the same name replaces the first.
    static void Add(const std::string& name, Factory factory);
    static bool Has(const std::string& name);
    // A new window, which the caller adds to the tree. Null (and a line in the log, once for each name) if
    // there is none of that name; null too if the window doesn't want to open.
    static Node* Open(const std::string& name, const WindowRequest& request = {});
};
