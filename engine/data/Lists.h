/*
 * Small helpers to search and extend lists; AddOnce relies on Contains, which compares one element
 * after another, so each addition may walk the whole list.
 */
#pragma once

#include <algorithm>
#include <iterator>
#include <utility>

namespace engine {

template <class List, class Value> bool Contains(const List& list, const Value& value) {
    return std::find(std::begin(list), std::end(list), value) != std::end(list);
}

// `more` must not be `to` itself: a vector can't insert its own range.
template <class List, class More> void Append(List& to, const More& more) {
    to.insert(to.end(), std::begin(more), std::end(more));
}

// Answers whether it wasn't there before.
template <class List, class Value> bool AddOnce(List& list, Value&& value) {
    if (Contains(list, value)) return false;
    list.push_back(std::forward<Value>(value));
    return true;
}

}  // namespace engine
