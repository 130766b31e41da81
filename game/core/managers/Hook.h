#pragma once

namespace com::brenk::merge_game {

// Something that a floor needs, and only one above it can do. The lower one declares it and calls it like a function;
// whoever can do it says so once in his own .cpp file:
//   inline Hook<void(Counted, int)> offerMissing;                 // core/currencies/Currency.h
//   const bool kOffersMissing = offerMissing.Is(&OfferMissing);   // shop/offers/OfferMore.cpp
// As long as nobody can, it answers with false, 0 or whatever is empty.
template <class Signature> class Hook;
template <class Answer, class... Args> class Hook<Answer(Args...)> {
public:
    using Function = Answer (*)(Args...);

    bool Is(Function who) {
        function = who;
        return true;
    }
    Answer operator()(Args... args) const { return function ? function(args...) : Answer(); }

private:
    Function function = nullptr;  // known before any .cpp file's own constants are made
};

}  // namespace com::brenk::merge_game
