#pragma once

// Lets a range-based for run over a chain of nodes: for (element* e : c->elements()). Nodes without an item are left
// out. The item may be deleted or replaced in the body, and new nodes may come before it; the node itself has to stay.
template <class Node, class Item, auto Next, auto Held>
class chainWalk {
 public:
    explicit chainWalk(Node* first) : first(first) {}

    struct end_t {};
    class iterator {
     public:
        explicit iterator(Node* n) : node(n) { skip(); }
        Item* operator*() const { return node->*Held; }
        iterator& operator++() {
            node = node->*Next;
            skip();
            return *this;
        }
        bool operator!=(end_t) const { return node; }

     private:
        void skip() {
            while (node && !(node->*Held)) node = node->*Next;
        }
        Node* node;
    };

    iterator begin() const { return iterator(first); }
    end_t end() const { return {}; }

 private:
    Node* first;
};
