-- The lines of a discovery's diary; {0} is "he" or "they". A story is one line, or two of which the first names the second.
local Text = require "text"

local SET_OUT, FIGHT, FIND, HOME, SIGHT = 1, 2, 3, 4, 5
local colours = { [SET_OUT] = 0, [FIGHT] = 4, [FIND] = 2, [HOME] = 2, [SIGHT] = 0 }

local stories = {
  { SET_OUT, { "{0}提上灯笼，出发了。", "{0} took a lantern and set out." } },
  { SET_OUT, { "{0}出了门，又回来拿了一次伞。", "{0} left, and came back once for the umbrella." } },
  { FIGHT, { "一只靴子挡住了路。", "A boot stood in the way." },
    { "{0}敲了四下鼓，靴子鞠躬让开。", "{0} drummed four beats. The boot bowed and moved." } },
  { FIGHT, { "桥上的螃蟹要收过路费。", "A crab on the bridge wanted a toll." },
    { "{0}演了一小段，螃蟹倒找了钱。", "{0} gave a little show. The crab paid instead." } },
  { FIGHT, { "一张面具在树后面偷笑。", "A mask giggled behind a tree." },
    { "{0}笑得更响，面具认输了。", "{0} laughed louder, and the mask gave up." } },
  { FIGHT, { "一滴墨跟了一路。", "A drop of ink followed all the way." },
    { "{0}给它找了张纸，它留下谢礼。", "{0} found it a page. It left a thank-you." } },
  { FIND, { "草丛里有什么在发亮。", "Something shone in the grass." },
    { "{0}捡起来，擦了擦，放进包里。", "{0} picked it up, wiped it and packed it." } },
  { FIND, { "老奶奶的篮子太重了。", "A granny's basket was too heavy." },
    { "{0}帮着提到家，篮子就轻了一点。", "{0} carried it home, and it got a little lighter." } },
  { FIND, { "{0}被绊了一下，低头一看，值了。", "{0} tripped over something. It was worth it." } },
  { SIGHT, { "{0}看了一会儿云。云也看了一会儿。", "{0} watched a cloud. It watched back." } },
  { SIGHT, { "路牌指着两边，都写着“快到了”。", "The signpost pointed both ways. Both said Nearly There." } },
  { SIGHT, { "{0}歇了一拍。休息也是拍子。", "{0} rested. A rest is part of the beat." } },
  { SIGHT, { "远处有人敲鼓，{0}回了两下。", "Somebody drummed far away. {0} answered." } },
  { HOME, { "{0}回来了，锅里的饭还热着。", "{0} came home, and the pot was still warm." } },
}

local rows = {}
for _, story in ipairs(stories) do
  for place = 2, #story do
    local id = #rows + 1
    rows[id] = {
      id = id, scripType = story[1], colour = colours[story[1]], nextId = place < #story and id + 1 or -1,
      description = Text.id("discovery_events.line", id), server_begins = place == 2 and 1 or 0, say = { line = story[place] },
    }
  end
end
return rows
