/*
 * Shows six slots and lets a stone be set into, or taken from, either of the two places of the
 * chosen one. Toggle makes or disposes the single model, which owns the view. The view's state is
 * cureq, the slot, and curframe, the place; ShowSlot and the two choosing buttons set them. A tap
 * on a stone or a take-off button goes to Ask, which only sends a request. The slot changes when
 * the reply reaches OnInlaid, which writes the stone and redraws.
 */
namespace Lantern.Game.Features.HeroRoom;

/// <summary>The older view of lamps and stones, which the developers' console opens.</summary>
public class EqInlayModel : ModelBase<HeroModelVo>
{
    public EqInlayView? view;

    /// <summary>
    /// Null means closed. Toggle sets it and dispose clears it, so the next Toggle opens a new
    /// model.
    /// </summary>
    [Lasts(One.Login)] private static EqInlayModel? _open;

    /// <summary>Opens the view, or closes the open one.</summary>
    public static void Toggle()
    {
        if (_open == null) _open = new EqInlayModel();
        else _open.dispose();
    }

    public override void create()
    {
        base.create();
        view = new EqInlayView();
    }

    public override void dispose()
    {
        base.dispose();
        view?.dispose();
        (view, _open) = (null, null);
    }
}

/// <summary>Six slots with their stars; the chosen one's two stones, what they add, and the stones to choose from.</summary>
public class EqInlayView : ViewBase<HeroModelVo>
{
    public const string Template = "EqInlay@01";

    private const int Slots = 6;

    /// <summary>
    /// The order is that of cureq and of the buttons Bnt_HeroEuip0 to Bnt_HeroEuip5; moving an
    /// entry would give slots the wrong names.
    /// </summary>
    private static readonly (string Slot, string Stone, string English)[] Names =
    [
        ("帽槽", "帽之灵石", "Hat"), ("衣槽", "衣之灵石", "Coat"), ("鞋槽", "鞋之灵石", "Boots"),
        ("项链槽", "项之灵石", "Necklace"), ("手套槽", "手之灵石", "Gloves"), ("腰带槽", "腰之灵石", "Belt"),
    ];

    public Entity? entity;
    public Node view = null!, frame = null!, obj0 = null!, tet0 = null!, tet1 = null!, desbnt0 = null!, desbnt1 = null!;
    public Button bnt0 = null!, bnt1 = null!, bntter = null!;
    public Label name0 = null!, name1 = null!, name2 = null!, des0 = null!, des1 = null!, des2 = null!, sla0 = null!;
    public Picture sp0 = null!, sp1 = null!, sp2 = null!, show0 = null!;
    public Node sv = null!;
    public List<Node> listobj0 = [];
    public List<BagItemVo> vo3 = [];
    /// <summary>
    /// cureq counts slots from 0, while curframe is 1 for the left place and 2 for the right.
    /// </summary>
    public int cureq, curframe;
    public HeroSelectModule? module0;
    public List<EquipVo> eqvo = [];

    private readonly List<(Button Button, StarSet Stars)> _slots = [];

    public override void create()
    {
        (entity, module0) =
            (RoleManager.Instance.entity, ModulesManager.Instance.GetModule(ModuleType.HeroSelectModule) as HeroSelectModule);
        // Called before vo0 is read for the stars here and vo1 for the stones in SetSlot.
        module0?.NoteLamps();
        (eqvo, curframe, view) = (module0?.vo0 ?? [], 1, Content.Make(Template, UIManager.Instance.UIRoot)!);
        (name0, name1, name2) = (Part<Label>("round/name"), Part<Label>("Sp_left/name"), Part<Label>("Sp_rig/name"));
        (des0, des1, des2) = (Part<Label>("round/des"), Part<Label>("Sp_left/des"), Part<Label>("Sp_rig/des"));
        (sp0, sp1, sp2) = (Part<Picture>("round"), Part<Picture>("Sp_left"), Part<Picture>("Sp_rig"));
        (bnt0, bnt1, bntter) = (Part<Button>("Sp_left"), Part<Button>("Sp_rig"), Part<Button>("BntTer"));
        (desbnt0, desbnt1) = (At("Sp_left/bnt"), At("Sp_rig/bnt"));
        (tet0, tet1, obj0, sv, frame) =
            (At("Sp_left/Sp_Head"), At("Sp_rig/Sp_Head"), At("0"), At("InlayScrollView"), At("Euip_Bnt_Panel/sp"));
        (show0, sla0) = (Part<Picture>("txte"), Part<Label>("txte/la"));
        for (var slot = 0; slot < Slots; slot++)
        {
            var button = view.Search($"Bnt_HeroEuip{slot}")!;
            _slots.Add((button.Get<Button>()!, button.Find("star")!.Get<StarSet>()!));
            // A slot without an entry in eqvo counts as "0" and gets no stars.
            _slots[slot].Stars.setstar(ColumnText.IntOrZero(eqvo.ElementAtOrDefault(slot)?.starLevel ?? "0"));
        }
        // Comes after the lookups above, because ShowSlot writes to the labels, pictures and grid
        // they found.
        ShowSlot(_slots[0].Button.Node);
        base.create();
    }

    public override void addEvents()
    {
        foreach (var (button, _) in _slots) button.Clicks.Add(ShowSlot);
        bnt0.Clicks.Add(ChooseFirst);
        bnt1.Clicks.Add(ChooseSecond);
        desbnt0.Get<Button>()!.Clicks.Add(TakeFirst);
        desbnt1.Get<Button>()!.Clicks.Add(TakeSecond);
        bntter.Clicks.Add(Close);
        Listen(HeroRoomEvents.ITEM_SC_EQUIPSLOTINLAY_RET, OnInlaid);
    }

    public override void dispose()
    {
        base.dispose();
        view.Destroy();
        ResourcesManager.Remove(Template);
    }

    private static void Close(Node _) => EqInlayModel.Toggle();

    private Node At(string path) => view.Find(path)!;

    private T Part<T>(string path) where T : Component => At(path).Get<T>()!;

    private void ChooseFirst(Node _) => curframe = 1;

    private void ChooseSecond(Node _) => curframe = 2;

    /// <summary>
    /// Stone 0 with count 0 asks for the place to be emptied; setting a stone sends its id with
    /// count 1.
    /// </summary>
    private void TakeFirst(Node _) => Ask(1, 0, 0);

    private void TakeSecond(Node _) => Ask(2, 0, 0);

    private void ShowSlot(Node button)
    {
        // The slot is the last character of the button's name: "Bnt_HeroEuip3" gives 3. This holds
        // for one digit only, so for ten slots at most.
        cureq = button.Name[^1] - '0';
        frame.Position = button.Position;
        SetSlot();
        SetStones();
    }

    private void SetSlot()
    {
        // cureq picks EquipBg directly, but SlotName counts from 1: slot 2 uses EquipBg2 and
        // SlotName3.
        var (slot, stone, english) = Names[cureq];
        (name0.Text, sla0.Text) = (DisplayLanguage.Pick(slot, english), DisplayLanguage.Pick(stone, english + " stone"));
        (sp0.Name, show0.Name) = ($"EquipBg{cureq}", $"SlotName{cureq + 1}");
        var stones = module0?.vo1.ElementAtOrDefault(cureq);
        var bonus = SetFrame(stones?.inlayGemID1, name1, des1, tet0, desbnt0) + SetFrame(stones?.inlayGemID2, name2, des2, tet1, desbnt1);
        des0.Node.Shown = bonus != 0;
        // A sum below 1 is read as a share and shown in percent, so 0.05 and 0.03 give 8%. From 1
        // up it is shown as it is, and at 0 the label is hidden.
        des0.Text = DisplayLanguage.Pick("伤害增加", "Attack +") + (bonus < 1 ? $"{bonus * 100:0.##}%" : $"{bonus}");
    }

    private static float SetFrame(string? stone, Label name, Label about, Node head, Node takeOff)
    {
        var id = ColumnText.IntOrZero(stone ?? "0");
        // An id of 0 and an id without a table row are treated alike, as an empty place that adds
        // 0 to the bonus.
        var row = id == 0 ? null : ConfigManager.Instance.GetEquipDBNode(id);
        head.Shown = about.Node.Shown = takeOff.Shown = row != null;
        name.Text = row == null ? DisplayLanguage.Pick("镶嵌宝石", "Set a stone") : GoodsLook.Name(GoodsVO.Of(id, 1));
        if (row == null) return 0;
        about.Text = GoodsLook.Description(GoodsVO.Of(id, 1));
        head.Get<Picture>()!.Image = GoodsLook.Icon(ConfigManager.Instance.GetItemDBNodeByID(id)!);
        return row.maxAt;
    }

    // Each entry's name is the place of its stone in the list.
    private void SetStones()
    {
        // The old entries are destroyed before listobj0 is replaced, since it holds the references
        // needed to remove them.
        listobj0.ForEach(entry => entry.Destroy());
        var stones = HeroSelectVo.Instance.equipSlotInfos.ElementAtOrDefault(cureq) is { } slot ? HeroInlayPage.StonesFor(slot) : [];
        vo3 = stones.ConvertAll(stone => new BagItemVo
        {
            propId = stone.goodsID, propNum = stone.goodsNum, name = GoodsLook.Name(stone), des = GoodsLook.Description(stone),
            quality = $"{stone.quality}",
        });
        listobj0 = [.. vo3.Select((item, place) => Entry(item.Line(), item.propNum, place))];
        sv.Get<Grid>()!.LayOut();
    }

    private Node Entry(BagItem item, int count, int place)
    {
        // obj0 serves as the pattern. Each copy is shown explicitly, whatever the state of obj0.
        var entry = obj0.Copy(sv);
        (entry.Name, entry.Shown) = ($"{place}", true);
        entry.Get<Picture>()!.Name = Itemframe.Of(ColumnText.IntOrZero(item.qua));
        entry.Find("icon")!.Get<Picture>()!.Image = GoodsLook.Icon(ConfigManager.Instance.GetItemDBNodeByID(item.id)!);
        (entry.Find("nam")!.Get<Label>()!.Text, entry.Find("num")!.Get<Label>()!.Text) = (item.name, $"{count}");
        // curframe is read at the tap, not when the entry is made, so the same list serves
        // whichever place is chosen by then.
        entry.Need<Listener>().onClick = _ => Ask(curframe, item.id, 1);
        return entry;
    }

    private void Ask(int place, int stone, int count)
    {
        // The take-off buttons work without choosing a place first, and OnInlaid uses curframe to
        // decide which of the two stones to write.
        curframe = place;
        // The order matters: entity, slot counted from 1, place, stone, count. Setting stone 5001
        // in the left place of slot 3 sends 4, 1, 5001, 1 after the entity.
        List<object> body = [RoleManager.Instance.getEntityID(), cureq + 1, place, stone, count];
        foreach (var value in body) MyDebug.Log($"镶嵌事件————————{value}");
        DispatchMethod.dispatchEvent(HeroRoomEvents.ITEM_CS_EQUIPSLOTINLAY, new MyEventParam(body, "8"), true);
    }

    private void OnInlaid(object? payload)
    {
        var reply = new Reply(payload);
        for (var place = 0; place < reply.Count; place++) MyDebug.Log($"返回镶嵌————————{reply[place]}");
        // A first value of 0 leaves the slot and the view as they were. Otherwise the second value
        // is the stone now in the place, kept as text because SetFrame parses it.
        if (reply.Int(0) == 0 || module0?.vo1.ElementAtOrDefault(cureq) is not { } slot) return;
        if (curframe == 1) slot.inlayGemID1 = reply.Text(1);
        else slot.inlayGemID2 = reply.Text(1);
        SetSlot();
        SetStones();
    }
}
