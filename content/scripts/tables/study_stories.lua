-- The stories of the study map. *word* marks a word to keep; in Chinese, *山羊=goat* also names its English.
local stories = {
  { country = 1, site = 1, name = "果园",
    english = 'This is an *apple* tree. It has nine apples. A *goat* eats one. "Only one," says the goat. '
      .. "It says this *eight* more times. Now the tree has leaves, and the goat is *round*.",
    chinese = "这是一棵*苹果=apple*树，上面有九个苹果。*山羊=goat*吃了一个，说：“就一个。”"
      .. "这句话它又说了*八=eight*遍。现在树上只有叶子，山羊*圆=round*了一圈。" },
  { country = 5, site = 3, name = "面包店",
    english = 'The bakery clock is always five minutes late. The *captain* wants to *repair* it. "Please don\'t," says the baker. '
      .. '"My bread *needs* those five minutes." So the ships wait, and everybody sails with warm bread.',
    chinese = "面包店的钟总是慢五分钟。*船长=captain*想*修=repair*，面包师说：“别修，我的面包就*差=needs*这五分钟。”"
      .. "于是船都等一等，人人带着热面包出海。" },
  { country = 7, site = 2, name = "小屋",
    english = "The only book in the mountain cabin had one *blank* page. Guests *complained*, so the keeper left a pencil beside it. "
      .. "By spring the page held three recipes, some *advice* about cats and one *apology*. Nobody has complained since.",
    chinese = "山上小屋里只有一本书，还有一页是*空白=blank*的，客人都来*抱怨=complained*。看屋人在旁边放了支铅笔。"
      .. "到了春天，那页上有三个菜谱、几句养猫的*建议=advice*和一声*对不起=apology*。再也没人抱怨。" },
}

local function marked(text)
  return (text:gsub("%*([^*=]+)=?([^*]*)%*", function(word, english)
    return ("<u>%s<u/><e>%s<e/>"):format(word, english ~= "" and english or word)
  end))
end

local rows = {}
for line, story in ipairs(stories) do
  local id, picture = 10 * story.country + story.site, ("site_%d_%d"):format(story.country, story.site)
  rows[line] = {
    id = id, plot_id = id, site_name = story.name, img_light = picture, img_dark = picture .. "_dark",
    text_en = marked(story.english), text_cn = marked(story.chinese),
  }
end
return rows
