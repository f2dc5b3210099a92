/*
 * Lets the companion learn spells and shows the tree to the client. Open lists the learnt spells,
 * those that CanLearn accepts, and the abilities; Learn makes the same tests one by one, so that
 * each failure gets its own text, and then takes the price. SpellState keeps node ids, and SkillOf
 * leads from a node to the skill row that holds the needs and the price.
 */
namespace Lantern.Server;

/// <summary>The nodes of the tree of spells that the companion has learnt.</summary>
public sealed class SpellState
{
    public List<int> Learnt { get; set; } = [];
}

/// <summary>The tree of spells. A spell needs two abilities of the companion, comparing and language.</summary>
public sealed class SpellTree : Feature
{
    private const string OpenReply = "SkillTree_SC_OpenUI_Ret", LearnReply = "SkillTree_SC_LearnSkill_Ret";
    private const int KindTree = 2, NaughtyTree = 3;

    /// <summary>The client multiplies its prices by the value that follows.</summary>
    internal const int ByShare = 1;

    // What the client shows for a refusal: texts of the language table.
    private const int NotYet = 90100, NotAble = 90101, TooPoor = 90102;

    public SpellTree(Realm realm) : base(realm)
    {
        On("SkillTree_CS_OpenUI", Open);
        On("SkillTree_CS_LearnSkill", Learn);
    }

    // A naughty companion learns no kind spells, and a good one no naughty ones.
    private bool IsReached(Player player, TableRow node)
    {
        // Manners are cut to a whole number before the test, so -0.5 counts as 0 and closes the
        // naughty tree, not the kind one. Other tree types are open to both. A node without
        // forerunners passes the last test, as All holds for an empty list.
        var learnt = player.State<SpellState>().Learnt;
        return !learnt.Contains(node.Id) && node.Int("Lock") == 1
            && node.Int("treeType") != (MannersOf(player) < 0 ? KindTree : NaughtyTree)
            && node.Ints("previousIDStr").All(learnt.Contains);
    }

    private TableRow SkillOf(TableRow node) => Tables.Row("skills", node.Int("skillID"))!;

    private static bool IsAble(Player player, TableRow skill)
    {
        // Comparing is checked against entry 2 and language against entry 3, so the column needs
        // at least four numbers.
        var (needed, (comparing, language)) = (skill.Ints("SkillUnlockedProp"), Abilities(player));
        return comparing >= needed[2] && language >= needed[3];
    }

    private List<Gain> PriceOf(Player player, TableRow skill)
    {
        // An effect above 0 is the share still to be paid; otherwise the full price holds. The
        // cast rounds down: at a share of 0.5, 5 pieces cost 2, while 1 piece becomes 0 and drops
        // out of the price.
        var share = Realm.Feature<Casting>().Effect(player, Casting.Price) is > 0 and var reduced ? reduced : 1;
        return [.. Gain.Listed(skill, "SkillUnlockedItem").Select(part => part with { Count = (int)(part.Count * share) })
            .Where(part => part.Count > 0)];
    }

    /// <summary>
    /// Only looks whether the goods would suffice; Learn is what takes them, with TryPay.
    /// </summary>
    private bool CanLearn(Player player, TableRow node) =>
        IsReached(player, node) && SkillOf(node) is var skill && IsAble(player, skill) && player.Bag.CanPay(PriceOf(player, skill));

    private int MannersOf(Player player) => (int)Realm.Feature<Companion>().Of(player).Manners;

    private static TableText Numbered(IEnumerable<object> things) =>
        TableText.Numbered(things.Select((thing, place) => KeyValuePair.Create(place + 1, thing)), thing => thing);

    /// <summary>Comparing grows with the player's level, and language with each learnt spell. The study adds to both.</summary>
    public static (int Comparing, int Language) Abilities(Player player)
    {
        // At level 12 with 3 from study, comparing is 15. With 4 learnt spells and 2 from study,
        // language is 6, and the next spell makes it 7.
        var study = player.State<StudyState>();
        return (player.Profile.Level + study.Comparing, player.State<SpellState>().Learnt.Count + study.Language);
    }

    private void Open(Request request)
    {
        var learnt = request.Player.State<SpellState>().Learnt;
        request.Reply(OpenReply, 1, new TableText
        {
            ["unlockSkill"] = Numbered(learnt.Cast<object>()),
            ["canLearnSkill"] = Numbered(Tables.Rows("spells").Where(node => CanLearn(request.Player, node))
                .Select(node => (object)node.Id)),
            ["activeSkill"] = Numbered(Realm.Feature<Casting>().Resting(request.Player).Select(spell =>
                new TableText { ["skillID"] = spell.Skill, ["startTime"] = spell.Since })),
            ["heroInfo"] = new TableText
            {
                ["Evil"] = MannersOf(request.Player), ["EvilMax"] = CompanionState.Full, ["EvilMin"] = -CompanionState.Full,
                ["MP"] = (int)Realm.Feature<Companion>().Of(request.Player).Mana, ["MPMax"] = CompanionState.Full,
                ["ComparingAbility"] = Abilities(request.Player).Comparing, ["LanguageAbility"] = Abilities(request.Player).Language,
            },
        });
        if (Realm.Feature<Casting>().Effect(request.Player, Casting.Price) is > 0 and var share)
            request.Reply(Casting.EffectReply, 1, 0, Casting.Price, ByShare, share);
    }

    private void Learn(Request request)
    {
        var (player, node) = (request.Player, Tables.Row("spells", request.Int(0)));
        var learnt = player.State<SpellState>().Learnt;
        // A repeated request counts as a success and ends before the payment, so the price is
        // taken once.
        if (node != null && learnt.Contains(node.Id))
        {
            request.Reply(LearnReply, 1);       // the player asked again before the answer had come
            return;
        }
        Require(node != null && IsReached(player, node), "the spell is out of reach", NotYet);
        var skill = SkillOf(node!);
        Require(IsAble(player, skill), "the abilities are too low", NotAble);
        // Payment is the last test, so a refusal for reach or abilities takes no goods, and the
        // node is added only after the price has been paid.
        Require(player.Bag.TryPay(PriceOf(player, skill)), "too few goods", TooPoor);
        learnt.Add(node!.Id);
        if (node.Int("server_effect") == Casting.Weather) Realm.Feature<Companion>().MakeWayFor(player, (int)Casting.ValueOf(node));
        Realm.Feature<Companion>().Tell(player);
        request.Reply(LearnReply, 1);

        static void Require(bool holds, string why, int text) => Refusal.Unless(holds, why, LearnReply, 0, $"{text}");
    }
}
