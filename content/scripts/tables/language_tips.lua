-- Tips by code, one to a line. Type 1 is a toast, type 2 a dialog.
local tips = {
  { 10018, 1, "天还亮着，灯先歇一会儿。", "It's still light. Let the lamp rest." },
}

local rows = {}
for line, tip in ipairs(tips) do rows[line] = { id = tip[1], type = tip[2], cnContent = tip[3], enContent = tip[4] } end
return rows
