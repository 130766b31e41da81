#pragma once

// Records with named fields, JSON, the content files, and words for lists.
#include "engine/data/Content.h"
#include "engine/data/Fields.h"
#include "engine/data/Files.h"
#include "engine/data/Json.h"
#include "engine/data/Lists.h"
#include "engine/data/Operations.h"
#include "engine/data/OrderedMap.h"
