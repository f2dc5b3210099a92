-- The text table: [id] = { Chinese, English }, one text to a line, by rising id. Each feature has its own file in texts/.
-- "|" separates the parts of a text, {0} is a placeholder, \n breaks the line. Names that belong to a row stand beside it (see text.lua).
local eachFile = require "folder"

local texts, owners = {}, {}
eachFile("texts", function(own, file)
  for id, pair in pairs(own) do
    if texts[id] then error(("texts/%s.lua: text %d stands in texts/%s.lua too"):format(file, id, owners[id]), 0) end
    texts[id], owners[id] = pair, file
  end
end)
return texts
