// What goes on beside the main thread: the test's servers, and clients that work on threads of their own.
#pragma once

namespace outside {

// A server of the test. It registers itself while it lives.
class Server {
public:
    // Returns once it has handled everything that had been sent to it before the call.
    virtual void Settle() = 0;
    // Requests that it leaves unanswered on purpose, for ever or for a while.
    virtual int Withheld() const = 0;
    // Ends its thread. Also called when a test ends the process while the server lives.
    virtual void Stop() = 0;

protected:
    Server();
    ~Server();
};

// Requests and jobs that other threads of the program still work on, and whose results the main thread
// couldn't take yet. A client with a thread of its own announces them as WorkUnderWay.
int UnderWay();

// Called between frames: waits until nobody can go on without another frame, so that a slow machine changes
// nothing. While a request hangs, frames last as long as real ones, since time-outs of a library run on real
// time.
void Settle();

// Real time since the main thread was last between two frames. Any thread.
double SecondsSinceFrame();

}  // namespace outside
