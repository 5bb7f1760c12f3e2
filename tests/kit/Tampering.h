// While it lives, it changes every answer to a web message before that goes out, also where the test has
// none.
#pragma once

#include "tests/kit/WebServer.h"

class Tampering {
public:
    using Change = std::function<void(int type, WebReply& reply)>;  // runs on the server's thread

    explicit Tampering(Change change);
    ~Tampering();
    Tampering(const Tampering&) = delete;
    Tampering& operator=(const Tampering&) = delete;

    static void Apply(int type, WebReply& reply);
};
