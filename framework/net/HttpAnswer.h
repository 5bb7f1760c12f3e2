// Reads the answer to an HTTP request out of the bytes as they arrive.
#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

#include "framework/Bytes.h"

// Results of a request. Screens and servers know them by number.
enum HttpResult {
    kHttpOk = 0,
    kHttpNoHost = 2,  // nobody knows the server's address
    kHttpNoConnection = 3,
    kHttpNotSent = 4,
    kHttpBadStatus = 6,  // neither 200 nor 206, nor a redirect; or 200 where a part was asked for
    kHttpBroken = 7,     // the connection or the content broke off behind the head
    kHttpTimeout = 8,
    kHttpRedirect = 9,
    kHttpEmpty = 10,
    kHttpStopped = 11,
    kHttpNoProxy = 12,
    kHttpRefused = 13,    // whoever takes the body wants no more of it
    kHttpNoAnswer = 205,  // the connection ended before the head did
    kHttpLongHead = 305,  // a head of more than 1,024 bytes
};

// Without regard to case, as in the names of a head's fields.
bool SameWord(std::string_view left, std::string_view right);

// Where the body of an answer goes. Called on the thread that makes the request.
class IFileDownloader {
public:
    virtual ~IFileDownloader() = default;
    // How many bytes will come, 0 if the server doesn't say.
    virtual void CallBackFileSize(int64_t size) = 0;
    // False ends the request, for example when the disk is full.
    virtual bool CallBackFileData(Bytes data) = 0;
};

class HttpAnswer {
public:
    // With `wantsPart` only a part is welcome: a server that sends the whole file instead would have it
    // appended to the beginning that is there already.
    HttpAnswer(IFileDownloader& sink, bool wantsPart) : m_sink(sink), m_bWantsPart(wantsPart) {}

    // Anything but kHttpOk ends the request.
    int Take(Bytes bytes);
    // The result if nothing more comes; `orderly` unless the connection broke.
    int Result(bool orderly) const;

    bool HasHead() const { return m_bHasHead; }
    bool SaysLength() const { return m_length.has_value(); }
    // All the bytes that were announced are there.
    bool IsComplete() const { return m_length && m_iReceived == *m_length; }
    // Too long for the time-out of ordinary replies.
    bool IsLong() const { return std::max(m_iReceived, m_length.value_or(0)) >= 4096; }
    bool ClosesConnection() const { return m_bCloses; }

    // What has come of the head, up to the empty line.
    const std::string& Head() const { return m_strHead; }
    // The value of a line of the head, whatever the case of its name; empty without such a line.
    std::string Field(std::string_view name) const;

private:
    int JudgeHead();
    int TakeBody(Bytes bytes);

    IFileDownloader& m_sink;
    bool m_bWantsPart;
    std::string m_strHead;
    bool m_bHasHead = false;
    std::optional<int64_t> m_length;
    int64_t m_iReceived = 0;  // of the body
    bool m_bCloses = false;
};
