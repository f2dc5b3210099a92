namespace Lantern.Game.BattleUi;

// The player's side: the main row, the passive row and the bench, all drawn anew after each change.
public partial class BattleConfig
{
    private const int BenchInView = 5;
    private const float RestingAlpha = 0.4f;

    /// <summary>The level that was lost last.</summary>
    [Lasts(One.Login)] public static int LastLost;

    [Bound] public List<Node> cards = [], posSkills = [];
    [Bound] public Grid skillIcons = null!;
    [Bound] public Node moreOnTheBench = null!;
    [Bound] public Scroller benchRow = null!;

    /// <summary>Above the bench's clipping: holds what is being dragged.</summary>
    [Bound] public Node carried = null!;

    /// <summary>How to arrange the cards, or in its place, that a unit on the bench could fill an empty slot.</summary>
    [Bound] public Node howTo = null!, roomLeft = null!;

    /// <summary>In the same place: how many units have to stay at home.</summary>
    [Bound] public Label tooMany = null!;

    /// <summary>In the same place: who on the bench would help against these foes.</summary>
    [Bound] public Label whoSuits = null!;

    private readonly List<Node> _hints = [];

    // Whether the row has been drawn, and how many times the bench has.
    private bool _hasRow;
    private int _benches;

    [Op] public void OnMoreOnTheBench() => benchRow.TurnThePage();

    /// <summary>Lifts an item over the screen and lights up the slots that would take it.</summary>
    public void Carry(BattleDragBase item)
    {
        item.Node.Put(carried, Keep.World);
        foreach (var slot in cards.Concat(posSkills).Where(slot => slot.Below<BattleDragBase>().Exists(item.Fits)))
            _hints.Add(Place(cards.Contains(slot) ? "LineUpCardHint@01" : "LineUpSkillHint@01", slot));
    }

    public void EndCarrying()
    {
        foreach (var hint in _hints) hint.Destroy();
        _hints.Clear();
    }

    public void RefreshBattleBill(object? bj)
    {
        if (_battleConfigInfo != null) return;
        if (_dbnode != null) NoteWhoRests();            // the event may come before the page's first frame
        MakeSoon(RefreshRow);
        MakeSoon(RefreshBench);
    }

    // Each card by itself, as all of them are too much for one frame.
    private void RefreshRow()
    {
        _hasRow = true;
        Clear(cards);
        for (var place = 0; place < Math.Min(SoulMasterVo.Instance.mainSkills.Count, cards.Count); place++)
        {
            var index = place;
            MakeSoon(() => RefreshPlace(SoulMasterVo.Instance.mainSkills[index], cards[index]));
        }
    }

    // The row may have been drawn anew while this one waited.
    private void RefreshPlace(SoulMasterSkillInfo slot, Node place)
    {
        Clear([place]);
        RefreshBattleCard(slot, place);
        if (!IsFull) return;
        foreach (var empty in place.Below<BattleDragNullCard>()) empty.Node.Alpha = RestingAlpha;
    }

    private void RefreshBench()
    {
        var build = SoulMasterVo.Instance;
        Clear(posSkills.Append(skillIcons.Node));
        foreach (var (slot, place) in build.passiveSkills.Take(build.SlotsInSight).Zip(posSkills)) RefreshPositiveSkill(slot, place);
        List<string> bench = [.. build.OnCall, .. PartnerBagVo.Instance.WhoCouldComeAlong()];
        var helper = WhoSuits(bench);
        RefreshPartnerSkills([.. bench.OrderByDescending(uuid => uuid == helper)], helper);
        var room = RoomLeft(_dbnode);
        tooMany.Node.Shown = room < 0;
        tooMany.Text = DisplayLanguage.Pick($"今天多了 {-room} 位，拖到后备歇一场", $"Too many today: {-room}. Drag to the bench");
        roomLeft.Shown = HasFreePlace(_dbnode);
        whoSuits.Node.Shown = helper != null && !roomLeft.Shown && !tooMany.Node.Shown;
        if (helper != null) whoSuits.Text = TextOfHelper(PartnerBagVo.Instance.GetPartnerInfo(helper).Name);
        howTo.Shown = !roomLeft.Shown && !tooMany.Node.Shown && !whoSuits.Node.Shown;

        static string TextOfHelper(string name) =>
            DisplayLanguage.Pick($"对手不好惹：{name}能护住大家", $"Tough foes: {name} would protect everybody");
    }

    /// <summary>
    /// The best partner on the bench who heals or shields, if nobody on the stage does: with one, the army lasts clearly longer against a
    /// captain or boss and on the harder roads, and wherever the player has just lost. Elsewhere it makes little difference who comes along.
    /// </summary>
    private string? WhoSuits(List<string> bench)
    {
        var isTough = new LevelData(_dbnode.id).levelType != LevelSelectModelVo.LevelType.Normal || _dbnode.id == LastLost || _dbnode.modeList.ContainsKey((int)PveWinType.KillBoss);
        return !isTough || SoulMasterVo.Instance.mainSkills.Exists(slot => Protects(slot.UUID)) ? null
            : bench.Where(Protects).MaxBy(uuid => PartnerBagVo.Instance.GetPartnerInfo(uuid).qualqtyID);

        static bool Protects(string uuid) =>
            SoulMasterVo.KindOf(uuid) is > 0 and var kind && ConfigManager.Instance.GetMonsterDBNode(kind)?.protects == 1;
    }

    private static void Clear(IEnumerable<Node> places)
    {
        foreach (var child in places.SelectMany(place => place.Children).ToList()) child.Destroy();
    }

    /// <summary>Says in a passive place when it opens.</summary>
    public static void ShowLocked(SoulMasterSkillInfo slot, Node place) =>
        Place("LineUpLockedSkill@01", place).Below<Label>()[0].Text = $"Lv{SoulMasterVo.Instance.GetPassiveSlotUnlockedLevel(slot.slotID)}";

    private static Node Place(string template, Node parent)
    {
        var node = ResourcesManager.Load(template)!;
        node.Put(parent);
        return node;
    }

    /// <summary>Says in an empty place who could stand there.</summary>
    private static Node SetCardTipsType(Node place, bool isSoul) => Place(isSoul ? "LineUpEmptySoul@01" : "LineUpEmptyCard@01", place);

    private static T Attach<T>(Node node, SoulMasterSkillInfo skill) where T : BattleDragBase, new()
    {
        var item = node.Add<T>();
        item.SkillInfo = skill;
        return item;
    }

    private static void RefreshBattleCard(SoulMasterSkillInfo slot, Node place)
    {
        if (slot.sourceType == SoulMasterSkillSourceType.Role)
            Attach<BattleDragPlayerCard>(LineUpCard.MakeStanding(place, FightCardVo.InSlot(slot)!).Node, slot);
        else if (slot.sourceType == SoulMasterSkillSourceType.WeaponSoul)
            ShowWeapon(slot, place);
        else if (slot.isLocked)
            Place("LockedPlace@01", place).Below<Label>()[0].Text = $"Lv{SoulMasterVo.Instance.OpensAt(slot)}";
        else if (slot.GetSkillId() > 0)
            Attach<BattleDragSkillCard>(LineUpCard.MakeStanding(place, FightCardVo.InSlot(slot)!).Node, slot);
        else Attach<BattleDragNullCard>(SetCardTipsType(place, isSoul: false), slot);
    }

    private static void ShowWeapon(SoulMasterSkillInfo slot, Node place)
    {
        var soul = slot.GetWeaponSoul();
        var card = soul != null ? LineUpSoulCard.Make(place, soul).Node : SetCardTipsType(place, isSoul: true);
        Attach<BattleDragWeaponSoulCard>(card, slot).CanDrag = soul != null;
    }

    private static void RefreshPositiveSkill(SoulMasterSkillInfo slot, Node place)
    {
        if (slot.isLocked) ShowLocked(slot, place);
        else if (slot.GetSkillId() > 0) Attach<BattleDragUpPositiveSkill>(SkillIcon.Make(place, slot.GetSkillId()).Node, slot);
        else Attach<BattleDragNullPositiveArea>(Place("LineUpEmptySkill@01", place), slot);
    }

    private void RefreshPartnerSkills(List<string> bench, string? helper)
    {
        var (number, seats) = (++_benches, 0);
        foreach (var uuid in bench) MakeSoon(() => AddSeat(uuid));
        moreOnTheBench.Shown = bench.Count > BenchInView;

        void AddSeat(string uuid)
        {
            if (number != _benches) return;             // it has been drawn anew while this seat waited
            var card = new SoulMasterSkillInfo { UUID = uuid, isMainSkill = true };
            var passive = new SoulMasterSkillInfo { UUID = uuid, skillIndex = 1 };
            var seat = Place("LineUpBenchSeat@01", skillIcons.Node);
            var portrait = LineUpCard.Make(seat.Find("card")!, FightCardVo.InSlot(card)!, round: true);
            if (SoulMasterVo.Instance.IsOnCall(uuid))
            {
                Seat<BattleDragDownActiveSkill>(portrait.Node, card);
                Seat<BattleDragDownPositiveSkill>(SkillIcon.Make(seat.Find("passive")!, passive.GetSkillId()).Node, passive);
            }
            else
            {
                Seat<BattleDragUnlinkedPartner>(portrait.Node, card);
                BringAlongButton.Show(seat.Find("bringAlong")!, uuid);
            }
            seat.Find("onStage")!.Shown = SoulMasterVo.Instance.GetSkillEquipSlotID(card) != 0;
            seat.Find("suits")!.Shown = uuid == helper && SoulMasterVo.Instance.IsOnCall(uuid);
            if (++seats == bench.Count) skillIcons.LayOut();
        }

        void Seat<T>(Node node, SoulMasterSkillInfo skill) where T : BattleDragBase, new()
        {
            // On a long bench a sideways drag scrolls.
            Attach<T>(node, skill).OnlyUpright = bench.Count > BenchInView;
            if (SoulMasterVo.Instance.GetSkillEquipSlotID(skill) != 0) node.Parent!.Alpha = RestingAlpha;
        }
    }
}
