// How a lower room calls a function of a higher one without knowing it.
#pragma once

#include <functional>
#include <source_location>
#include <utility>
#include <vector>

// What all hooks have, so that one can ask which of them no room has filled.
class AnyHook {
public:
    // Those that were declared; copies aren't among them.
    static const std::vector<AnyHook*>& All() { return List(); }

    virtual ~AnyHook() = default;
    virtual bool IsFilled() const = 0;
    virtual void Clear() = 0;
    const std::source_location& Where() const { return m_where; }

protected:
    explicit AnyHook(std::source_location where) : m_where(where) { List().push_back(this); }

private:
    static std::vector<AnyHook*>& List() {
        static std::vector<AnyHook*> hooks;
        return hooks;
    }

    std::source_location m_where;
};

template <class Signature>
class Hook;

// A static member of a small struct that is named after the room that answers, and which that room fills at
// start-up. In a program without the room it answers what `meanwhile` does, or else zero, null or nothing.
template <class Result, class... Arguments>
class Hook<Result(Arguments...)> : public AnyHook {
public:
    using Function = std::function<Result(Arguments...)>;

    explicit Hook(Result (*meanwhile)(Arguments...) = nullptr,
                  std::source_location where = std::source_location::current())
        : AnyHook(where), m_meanwhile(meanwhile) {}
    Hook(const Hook&) = default;
    // It stays the hook that it is, and answers as the other does.
    Hook& operator=(const Hook& other) { return *this = other.m_answer; }
    Hook& operator=(Function answer) {
        m_answer = std::move(answer);
        return *this;
    }

    Result operator()(Arguments... arguments) const {
        if (m_answer) return m_answer(std::forward<Arguments>(arguments)...);
        return m_meanwhile ? m_meanwhile(std::forward<Arguments>(arguments)...) : Result();
    }
    bool IsFilled() const override { return m_answer != nullptr; }
    void Clear() override { m_answer = nullptr; }

private:
    Function m_answer;
    Result (*const m_meanwhile)(Arguments...);
};
