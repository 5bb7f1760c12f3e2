package com.kestrova.publicFunc;

import java.util.HashMap;
import java.util.Map;

/** What the library has called since the last look, and what it gets for an answer. */
final class Calls {
    private static final StringBuilder heard = new StringBuilder();
    private static final Map<String, String> answers = new HashMap<>();

    /** The answer to a call: the one that was set, else an empty text. */
    static synchronized String of(String method, String... arguments) {
        heard.append(method).append('(').append(String.join(",", arguments)).append(")\n");
        return answers.getOrDefault(method, "");
    }

    static synchronized void answer(String method, String answer) {
        answers.put(method, answer);
    }

    /** One call a line. */
    static synchronized String take() {
        String result = heard.toString();
        heard.setLength(0);
        return result;
    }
}
