namespace Lantern.Game.BattleUi;

// The player's side: the main row, the passive row and the bench, all drawn anew after each change.
public partial class BattleConfig
{
    private const int BenchInView = 5;
    private const float RestingAlpha = 0.4f;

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
        if (!IsFull && BattleDragNullCard.CanBeFilled) return;
        foreach (var empty in place.Below<BattleDragNullCard>()) empty.Node.Alpha = RestingAlpha;
    }

    private void RefreshBench()
    {
        var build = SoulMasterVo.Instance;
        Clear(posSkills.Append(skillIcons.Node));
        foreach (var (slot, place) in build.passiveSkills.Take(build.PassivesInSight).Zip(posSkills)) RefreshPositiveSkill(slot, place);
        List<string> bench = [.. build.OnCall, .. PartnerBagVo.Instance.WhoCouldComeAlong()];
        RefreshPartnerSkills(bench);
        var room = RoomLeft(_dbnode);
        tooMany.Node.Shown = room < 0;
        tooMany.Text = DisplayLanguage.Pick($"今天多了 {-room} 位，拖到后备歇一场", $"Too many today: {-room}. Drag to the bench");
        roomLeft.Shown = HasFreePlace(_dbnode);
        howTo.Shown = !roomLeft.Shown && !tooMany.Node.Shown;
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

    private void RefreshPartnerSkills(List<string> bench)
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
