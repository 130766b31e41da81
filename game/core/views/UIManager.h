#pragma once

#include "game/core/managers/Manager.h"
#include "game/core/views/BaseView.h"

namespace com::brenk::merge_game {

// The views of a scene, each found by its exact class.
template <class T> class UIManager : public Manager<T> {
public:
    void OnCreated() override {
        Manager<T>::OnCreated();
        for (size_t i = 0; i < views.size(); ++i) {
            BaseView* view = views[i].Get();
            if (!view || mapViews.Find(view->Class())) continue;
            view->Init();
            view->MapSubViews();
            mapViews.Add(*view);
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

    // For buttons in content: "click": ["OpenView", "QuitView"]
    void OpenView(const std::string& className) {
        const ComponentClass* type = ComponentClass::Find(className);
        if (type && mapViews.Find(*type))
            ShowView(*type);
        else
            LogError(Text("a button opens \"", className, "\", but there is no such view"));
    }

    FIELDS_OF(Manager<T>, views)
    OPERATIONS(OpenView)

protected:
    std::vector<Ref<BaseView>> views;

private:
    ClassMap<BaseView> mapViews;
};

}  // namespace com::brenk::merge_game
