-- The Chinese side of the text table; the texts stand in ../language.lua.
local Text = require "text"

return Text.side(1)
