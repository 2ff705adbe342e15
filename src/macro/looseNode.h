#pragma once

#include "macro/macroClass.h"

#include <memory>
#include <utility>

// A variable's own node of a chain. It leads where a node of the chain led, and owns nothing.
template <class Node, class Part, auto Content, auto Next>
class looseNode : public Node {
 public:
    looseNode() {
        delete static_cast<Part*>(this->*Content);
        this->*Content = nullptr;
    }  // some begin with a part of their own
    ~looseNode() { this->*Content = nullptr; }

    // For a class of the macro language whose values are such nodes.
    static macroClass::description values(const char* name) {
        return {.name = name,
                .make = [] { return std::shared_ptr<void>(make()); },
                .copy =
                    [](const variant& from) {
                        const std::shared_ptr<Node> node = make();
                        link(node.get(), from);
                        return std::shared_ptr<void>(node);
                    },
                .assign = link,
                .mayEnd = true,
                .isNode = true,
                .object = linked};
    }

 private:
    static std::shared_ptr<Node> make() { return std::make_shared<looseNode>(); }
    static looseNode* from(const variant& v) { return static_cast<looseNode*>(v.object<Node>()); }

    static void link(void* to, const variant& source) {
        auto* node = static_cast<looseNode*>(static_cast<Node*>(to));
        Node* const other = source.object<Node>();
        node->*Content = other->*Content;
        node->*Next = other->*Next;
        node->content = source.isOwn() ? from(source)->content : variant::pointer(static_cast<Part*>(other->*Content));
        node->next = source.isOwn() ? from(source)->next : variant::pointer(static_cast<Node*>(other->*Next));
    }

    // Null when what the node leads to has gone.
    static void* linked(macro&, const variant& v) {
        Node* const node = v.object<Node>();
        return node && v.isOwn() && (from(v)->content.isGone() || from(v)->next.isGone()) ? nullptr : node;
    }

    variant content, next;  // the same as the links, but they know what has gone
};
