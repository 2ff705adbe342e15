#pragma once

#include <atomic>
#include <cstddef>
#include <cstdint>
#include <functional>
#include <type_traits>
#include <utility>
#include <vector>

// Tells whether what somebody has found out about many shapes at once is still true, although nobody says what he is
// going to change. Whatever a shape or a node of a list holds is `noted`, which marks its stretch of the memory before
// it writes there; what is selected, behind that, as others may count it meanwhile. Who looks at shapes has a `watch`
// over them, and asks it later.
class changeMarks {
 public:
    enum subject { contents, selection };
    using time = std::uint64_t;

    static void set(const void* place, subject s) {
        const std::size_t i = indexOf(place);
        const time t = now.load(std::memory_order_relaxed);
        if (std::atomic_ref(marks[s][i]).load(std::memory_order_relaxed) < t) raise(s, i, t);
    }
    static time begin() { return now.fetch_add(1); }     // changes that come after this call are later than its result
    static bool anySince(time t) { return latest > t; }  // anywhere
    static bool anySeenSince(time t) { return latestSeen > t; }             // of contents that were watched,
    static void see(const void* place) { watched[indexOf(place)] = true; }  // or here, once

    class guard;
    // Over pieces of memory that somebody looks at, from its beginning on.
    class watch {
     public:
        void add(const void* piece, std::size_t size);
        void add(const watch& other);
        void close();  // when all are there
        bool isSince(subject s, time t) const;
        bool isTrue() const { return !isSince(contents, start); }
        // Whether another one may join a short one: there nothing has changed since this one began.
        bool mayGrowBy(const watch& other) const { return areas.empty() && !other.isSince(contents, start); }

     private:
        friend class guard;
        time start = begin();
        std::vector<std::uint32_t> stretches, areas;  // none where there are few stretches
    };

    // Calls keep() before the contents of some pieces change, on the thread that is about to write there. Several may
    // call it at once, and again; none writes before its call has returned.
    class guard {
     public:
        guard(watch pieces, std::function<void()> keep);
        ~guard() { leave(); }
        guard(const guard&) = delete;
        guard& operator=(const guard&) = delete;
        bool isSince(subject s, time t) const { return pieces.isSince(s, t); }

     private:
        friend class changeMarks;
        void leave();
        const watch pieces;
        const std::function<void()> keep;
    };

    // Meanwhile the thread only makes copies, which nobody looks at yet. A guard has to.
    struct copying {
        copying();
        ~copying();
    };

 private:
    // Two stretches that lie far apart may share a mark: then what is known of one is found anew without need.
    static constexpr std::size_t stretch = 1 << 14, count = 1 << 20, inArea = 64;
    static std::size_t indexOf(const void* place) { return std::uintptr_t(place) / stretch % count; }
    static void raise(subject s, std::size_t i, time t);

    static std::atomic<time> now, latest, latestSeen;
    static std::atomic<bool> watched[count];  // and hasn't changed since
    static time marks[2][count], areaMarks[2][count / inArea];
};

// A value that marks each change. It reads like the value itself; edit() is for writing to a part of it.
template <class T, changeMarks::subject Subject = changeMarks::contents>
class noted {
 public:
    noted() = default;
    explicit noted(T v) : value(std::move(v)) {}
    noted(std::nullptr_t) requires std::is_pointer_v<T> {}
    noted(const noted&) = default;
    noted& operator=(const noted& other) { return *this = other.value; }
    noted& operator=(T v) {
        if constexpr (std::is_scalar_v<T>)
            if (value == v) return *this;
        if constexpr (Subject == changeMarks::selection) {
            value = std::move(v);
            changeMarks::set(this, Subject);
        } else {
            edit() = std::move(v);
        }
        return *this;
    }
    template <class Other>
    noted& operator+=(const Other& d) {
        edit() += d;
        return *this;
    }
    template <class Other>
    noted& operator*=(const Other& d) {
        edit() *= d;
        return *this;
    }

    operator const T&() const { return value; }
    const T& get() const { return value; }
    decltype(auto) operator*() const {  // what a pointer leads to, else the value
        if constexpr (std::is_pointer_v<T>)
            return *value;
        else
            return (value);
    }
    auto operator->() const {
        if constexpr (std::is_pointer_v<T>)
            return value;
        else
            return &value;
    }
    T& edit() requires(Subject == changeMarks::contents) {
        changeMarks::set(this, Subject);
        return value;
    }

 private:
    T value{};
};
