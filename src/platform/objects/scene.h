// The running scene: the tree of objects, its managers, and copies of what content describes.
#pragma once
#include <string_view>
#include "platform/objects/object.h"
#include "platform/objects/registration.h"

// The one manager of its kind: the<EffectManager>(), also by a base class that is registered. Throws Gone while there is none.
Component& OnlyOf(const TypeInfo&);
Component* OnlyOrNone(const TypeInfo&);
template <class T> T& the() { return static_cast<T&>(OnlyOf(TypeOf<T>())); }
template <class T> Ref<T> theOrNone() { return static_cast<T*>(OnlyOrNone(TypeOf<T>())); }

Ref<Object> FindInScene(std::string_view path);   // "Canvas2/ChangeStagePanel", hidden ones too
// A copy is named template + "(Clone)" and lives at once: it wakes inside this call. An unknown path is logged and gives an
// empty object.
Object& Copy(std::string_view templatePath, Object& parent, vec2 localPosition = {0, 0});
Object& CopyAt(std::string_view templatePath, Object& parent, vec2 worldPosition);
bool HasTemplate(std::string_view templatePath);
void ReloadScene();   // at the end of this step: everything is made anew from content
bool SceneEnds();     // it is being taken down, its screens first: what was earned still counts, but nothing is shown

// ---- time. Scale 0 is the pause: game time, physics and animators stand still; frames, input, widgets and real time go on.
float TimeScale();
void SetTimeScale(float);
double GameTime();   // seconds
double RealTime();
