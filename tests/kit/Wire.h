// One connected socket, with TLS or without.
#pragma once

#include <sys/types.h>

#include <string>
#include <vector>

struct ssl_st;
struct ssl_ctx_st;

// Made on the spot for "localhost", 127.0.0.1 and the given names. Only who is given its PEM text trusts it.
// It must outlive the servers that show it.
class Certificate {
public:
    explicit Certificate(const std::vector<std::string>& names = {});
    ~Certificate();
    Certificate(const Certificate&) = delete;
    Certificate& operator=(const Certificate&) = delete;

    const std::string& Pem() const { return m_pem; }

private:
    friend class Wire;
    ssl_ctx_st* m_context;
    std::string m_pem;
};

// The server's end. It never blocks.
class Wire {
public:
    static constexpr ssize_t kNotNow = -1, kOver = 0;

    // Takes the socket.
    Wire(int socket, const Certificate* certificate);
    ~Wire();
    Wire(const Wire&) = delete;
    Wire& operator=(const Wire&) = delete;

    // Moved bytes, or one of the constants.
    ssize_t Read(char* buffer, size_t size);
    ssize_t Write(const char* bytes, size_t size);
    int Socket() const { return m_socket; }
    // The last write had to wait for room.
    bool IsFull() const { return m_isFull; }
    // Ends as a crashed peer does.
    void Reset();

private:
    ssize_t Outcome(ssize_t result) const;
    int m_socket;
    ssl_st* m_tls = nullptr;
    bool m_isFull = false;
};
