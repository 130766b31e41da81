#pragma once

#include "game/core/managers/Manager.h"

namespace com::brenk::merge_game {

// Turns the first touch into signals for the board, or for the UI while that has the focus. Positions are points of the
// world on the camera's plane.
//
// Who gets a touch, the first that applies:
//   while a window moves or a scene changes   nobody (`StopInteraction`)
//   while a window blocks the board           the UI alone (`RaycastBlock`)
//   on a control                              the control, and what begins there: the shovel
//   on a thing that can be dragged            the thing, and the view stays, until a second finger zooms
//   elsewhere                                 the view, unless it is locked (`LockCamera`, `CanMoveCamera`)
class InputManager : public Manager<InputManager> {
public:
    static constexpr int kFrameTurn = -3;  // before everything that follows the finger

    static bool StopInteraction() { return !EventSystem::IsInputOn(); }  // touches are ignored altogether
    static bool RaycastBlock();                                          // a view lies over the board
    static Camera* EventCamera() { return Instance ? Instance->eventCamera.Get() : nullptr; }

    void OnceTapped(Callback then) { onTap = std::move(then); }  // if the finger that has just come down taps

    bool CanMoveCamera = true;  // false while another feature holds the camera still
    bool IsMouseDown = false;   // a touch that began on the board is under way

    using Signal = CallbackWith<vec3>;
    void AddListenerMouseButtonDown(Signal callback) { mouseButtonDownEvent.Add(std::move(callback)); }
    void RemoveListenerMouseButtonDown(const Signal& callback) { mouseButtonDownEvent.Remove(callback); }
    void AddListenerMouseButtonMove(Signal callback) { mouseButtonMoveEvent.Add(std::move(callback)); }
    void RemoveListenerMouseButtonMove(const Signal& callback) { mouseButtonMoveEvent.Remove(callback); }
    void AddListenerMouseButtonUp(Signal callback) { mouseButtonUpEvent.Add(std::move(callback)); }
    void RemoveListenerMouseButtonUp(const Signal& callback) { mouseButtonUpEvent.Remove(callback); }
    void AddListenerUIClick(Signal callback) { onUIClick.Add(std::move(callback)); }
    void RemoveListenerUIClick(const Signal& callback) { onUIClick.Remove(callback); }
    void AddListenerUIPointerUp(Signal callback) { onUIPointerUp.Add(std::move(callback)); }
    void RemoveListenerUIPointerUp(const Signal& callback) { onUIPointerUp.Remove(callback); }

    // What a finger does calls these each frame. `position` is a point of the screen.
    void InvakeMouseButtonDown(vec3 position) { Raise(mouseButtonDownEvent, position); }
    void InvokeMouseMove(vec3 position) { Raise(mouseButtonMoveEvent, position); }
    void InvakeMouseButtonUp(vec3 position) { Raise(mouseButtonUpEvent, position); }
    void InvokeOnUIClick(vec3 position) { Raise(onUIClick, position); }
    void InvokeOnUIPointerUp(vec3 position) { Raise(onUIPointerUp, position); }

    void HideLastOpenView(bool isShowQuitView);  // what the back key does
    void QuitApplication();

    void OnStarted() override;
    void OnFrame() override;

    FIELDS_OF(Manager<InputManager>, eventCamera, convertToWorldSpace)

private:
    void TellBoard();
    void TellUI();
    void Raise(const Listeners<vec3>& listeners, vec3 screenPoint);

    Ref<Camera> eventCamera;
    bool convertToWorldSpace = true;
    Callback onTap;
    Listeners<vec3> mouseButtonDownEvent, mouseButtonUpEvent, mouseButtonMoveEvent, onUIClick, onUIPointerUp;
};

}  // namespace com::brenk::merge_game
