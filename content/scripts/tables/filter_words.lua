-- The banned words. To change them, open content/texts/Words.txt, which the test of typed texts reads itself.
local rows = {}
for word in readContent("texts/Words.txt"):gmatch("[^\r\n]+") do rows[#rows + 1] = { id = #rows + 1, content = word } end
return rows
