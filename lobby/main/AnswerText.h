// What servers say to a request that they refuse: a message, and perhaps a way on.
#pragma once

#include <string>
#include <string_view>

// "message^&*number^&*link", of which only the message must be there. The number names an action of the
// lobby; two of them open the page of the link.
struct AnswerText {
    enum Page { kPageInBrowser = 99, kPageInApplication = 100 };

    std::string message;
    int action = 0;    // 0: none, also for a page without an address
    std::string link;  // of pages only, else empty

    explicit AnswerText(std::string_view text);
    // "number^&*link", as settings have it.
    static AnswerText WithoutMessage(std::string_view text);
};
