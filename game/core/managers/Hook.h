#pragma once

namespace com::brenk::merge_game {

// Something that core needs, and only a floor above it can do. Core declares it and calls it like a function; whoever
// can do it says so once in his own .cpp file:
//   inline Hook<void(Counted)> offerWhatIsMissing;                // core/currencies/Currency.h
//   const bool kOffers = offerWhatIsMissing.Is(&OfferMissing);    // shop/OfferMore.cpp
// As long as nobody can, it answers with false, 0 or whatever is empty.
template <class Signature> class Hook;
template <class Answer, class... Args> class Hook<Answer(Args...)> {
public:
    using Deed = Answer (*)(Args...);

    bool Is(Deed deed) {
        done = deed;
        return true;
    }
    Answer operator()(Args... args) const { return done ? done(args...) : Answer(); }

private:
    Deed done = nullptr;  // known before any .cpp file's own constants are made
};

}  // namespace com::brenk::merge_game
