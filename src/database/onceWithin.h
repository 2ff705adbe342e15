#pragma once

#include <map>

// The answers given while one question about a point runs through a hierarchy. A cell that is reached again with the
// same question answers from here, so that cells placed many times at one spot are searched once. Each thread asks for
// itself.
//
//     thread_local onceWithin<std::pair<cell*, int>, bool> known;
//     return known.ask({this, layer}, [&] { ... asks the references, which ask their cells ... });
template <class Question, class Answer>
class onceWithin {
 public:
    template <class Find>
    Answer ask(const Question& question, Find find) {
        if (depth > 0) {
            const auto known = answers.find(question);
            if (known != answers.end()) return known->second;
        }
        depth++;
        const Answer answer = find();
        if (--depth > 0)
            answers.emplace(question, answer);
        else
            answers.clear();
        return answer;
    }

 private:
    int depth = 0;
    std::map<Question, Answer> answers;
};
