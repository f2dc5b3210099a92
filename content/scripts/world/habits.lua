-- What a foe of any kind can do by itself, where its level says so ("habits" in world/levels.lua). A line is a knack as in
-- world/knacks.lua, with its "key" in place of an owner. New ones go to the end: a habit's place is part of its skills' ids.
return {
}
