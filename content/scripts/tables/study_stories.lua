-- The stories of the study map, in the order in which explorations find them. They are written in study/.
local function marked(text)
  return (text:gsub("%*([^*=]+)=?([^*]*)%*", function(word, english)
    return ("<u>%s<u/><e>%s<e/>"):format(word, english ~= "" and english or word:lower())
  end))
end

local rows = {}
for _, land in ipairs(require "study.lands") do
  for _, story in ipairs(land.stories) do
    table.insert(rows, {
      id = story.id, plot_id = story.id, site_name = table.concat(story.site, "|"), server_land = land.id,
      img_light = story.picture, img_dark = story.picture .. "_dark", text_en = marked(story.english), text_cn = marked(story.chinese),
      engbgm = "story-" .. story.id,
    })
  end
end
return rows
