namespace Lantern.Server;

/// <summary>The nodes of the tree of spells that the companion has learnt.</summary>
public sealed class SpellState
{
    public List<int> Learnt { get; set; } = [];
}

/// <summary>The tree of spells. The companion compares as well as the player's level, and each spell teaches it a sentence.</summary>
public sealed class SpellTree : Feature
{
    private const string OpenReply = "SkillTree_SC_OpenUI_Ret", LearnReply = "SkillTree_SC_LearnSkill_Ret";
    private const int NaughtyTree = 3, MoodRange = 100;

    // What the client shows for a refusal: texts of the language table.
    private const int NotYet = 90100, NotAble = 90101, TooPoor = 90102;

    public SpellTree(Realm realm) : base(realm)
    {
        On("SkillTree_CS_OpenUI", Open);
        On("SkillTree_CS_LearnSkill", Learn);
    }

    // Nothing turns the companion naughty, so that tree stays shut.
    private static bool IsReached(TableRow node, List<int> learnt) =>
        !learnt.Contains(node.Id) && node.Int("Lock") == 1 && node.Int("treeType") != NaughtyTree
        && node.Ints("previousIDStr").All(learnt.Contains);

    private static TableText Numbered(IEnumerable<int> ids) =>
        TableText.Numbered(ids.Select((id, place) => KeyValuePair.Create(place + 1, id)), id => id);

    private void Open(Request request)
    {
        var learnt = request.Player.State<SpellState>().Learnt;
        request.Reply(OpenReply, 1, new TableText
        {
            ["unlockSkill"] = Numbered(learnt),
            ["canLearnSkill"] = Numbered(Tables.Rows("spells").Where(node => IsReached(node, learnt)).Select(node => node.Id)),
            ["heroInfo"] = new TableText
            {
                ["Evil"] = 0, ["EvilMax"] = MoodRange, ["EvilMin"] = -MoodRange,
                ["MP"] = (int)Realm.Feature<Companion>().Of(request.Player).Mana, ["MPMax"] = CompanionState.Full,
                ["ComparingAbility"] = request.Player.Profile.Level, ["LanguageAbility"] = learnt.Count,
            },
        });
    }

    private void Learn(Request request)
    {
        var (player, node) = (request.Player, Tables.Row("spells", request.Int(0)));
        var learnt = player.State<SpellState>().Learnt;
        Require(node != null && IsReached(node, learnt), "the spell is out of reach", NotYet);
        var skill = Tables.Row("skills", node!.Int("skillID"))!;
        var abilities = skill.Ints("SkillUnlockedProp");
        Require(player.Profile.Level >= abilities[2] && learnt.Count >= abilities[3], "the abilities are too low", NotAble);
        Require(player.Bag.TryPay(Gain.Listed(skill, "SkillUnlockedItem")), "too few goods", TooPoor);
        learnt.Add(node.Id);
        Realm.Feature<Companion>().Tell(player);
        request.Reply(LearnReply, 1);

        static void Require(bool holds, string why, int text) => Refusal.Unless(holds, why, LearnReply, 0, $"{text}");
    }
}
