#include "framework/PZThread.h"

#include <cerrno>
#include <system_error>

int PZThread::Start() {
    if (m_bRunning) return EBUSY;
    Stop();
    m_bStopping = false;
    m_bRunning = true;
    try {
        m_thread = std::thread([this] {
            Run();
            m_bRunning = false;
        });
    } catch (const std::system_error& error) {
        m_bRunning = false;
        return error.code().value();
    }
    return 0;
}

void PZThread::Stop() {
    m_bStopping = true;
    if (!m_thread.joinable()) return;
    Wake();
    m_thread.join();
}
