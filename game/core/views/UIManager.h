#pragma once

#include "game/core/managers/Manager.h"
#include "game/core/views/BaseView.h"

namespace com::brenk::merge_game {

// The views of a scene: whichever stand in it, each found by its exact class. The first of a class counts.
template <class T> class UIManager : public Manager<T> {
public:
    void OnCreated() override {
        Manager<T>::OnCreated();
        const GameObject* scene = &this->object;
        while (scene->Parent()) scene = scene->Parent();
        for (BaseView* view : scene->template GetAllBelow<BaseView>()) {
            if (!mapViews.Add(*view)) continue;
            view->Init();
            view->MapSubViews();
        }
    }

    // The view of that class, if this scene has one.
    template <class View> static View* Find() {
        return Manager<T>::Instance ? Manager<T>::Instance->template GetView<View>() : nullptr;
    }

    template <class View> View* GetView() const { return mapViews.template Get<View>(); }

    bool Has(const BaseView& view) const { return mapViews.Find(view.Class()) == &view; }

    template <class View> void ShowView() {
        if (BaseView* view = GetView<View>()) view->Show();
    }
    void ShowView(const ComponentClass& type) {
        if (BaseView* view = mapViews.Find(type)) view->Show();
    }

    template <class View> void HideView() {
        if (View* view = GetView<View>(); view && view->IsActive()) view->Hide();
    }
    void HideView(const ComponentClass& type) {
        if (BaseView* view = mapViews.Find(type)) view->Hide();
    }

    // The view of a class that content names.
    BaseView* FindView(const ComponentClass* type) const { return type ? mapViews.Find(*type) : nullptr; }

    // For buttons in content: "click": ["OpenView", "QuitView"]
    void OpenView(const std::string& className) {
        if (BaseView* view = FindView(ComponentClass::Find(className))) return view->Show();
        LogError(Text("a button opens \"", className, "\", but the scene has no such view"));
    }

    FIELDS_OF(Manager<T>)
    OPERATIONS(OpenView)

private:
    ClassMap<BaseView> mapViews;
};

}  // namespace com::brenk::merge_game
