#pragma once

// Panels, texts and buttons: on the screen, or in the world over things.
#include "engine/ui/Button.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Dropdown.h"
#include "engine/ui/EventSystem.h"
#include "engine/ui/Group.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"
#include "engine/ui/Layout.h"
#include "engine/ui/LayoutGroup.h"
#include "engine/ui/Mask.h"
#include "engine/ui/PointerEvents.h"
#include "engine/ui/Rect.h"
#include "engine/ui/ScrollList.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/TextField.h"
