#pragma once

// What the binding generator leaves open for attributes.

// The type of the classes whose static members scripts assign on the class: project.defaultGui = False. Registered
// before the classes are made.
void registerStaticType();

// Deleting an attribute raises AttributeError, and so does setting one that isn't there.
void keepMembers();
