/*
 * Shows the player's heroes or soldiers as cards in two columns, with a tab for each kind. Toggle
 * keeps at most one camp open through _open. A tab click runs creatcamp, which clears the old
 * cards, picks the units and copies the card template, and then creattroop, which fills the
 * copies. A card, its CampRoleVo and its RoleInfo belong together by index alone, so _herolist,
 * _cards and _roleList have to be rebuilt together. The back button only sends CHAPTER_MODEL_ADD;
 * the model hears it and disposes of itself and the view.
 */
namespace Lantern.Game.Legacy;

/// <summary>The camp's data: empty, as the camp shows the army's.</summary>
public class CampModelVo;

/// <summary>One card of the camp.</summary>
public class CampRoleVo(PlayerEntity.RoleType roleType, int roleIndex, HeroInfo? heroInfo, SoldierInfo? soldierInfo)
{
    public PlayerEntity.RoleType roleType = roleType;
    public int roleIndex = roleIndex;
    public HeroInfo? heroInfo = heroInfo;
    public SoldierInfo? soldierInfo = soldierInfo;
}

/// <summary>The old camp, which the developers' console opens.</summary>
public class CampViewModel : ModelBase<CampModelVo>
{
    /// <summary>
    /// Null while no camp is open; dispose resets it, whether Toggle or the event closes the camp,
    /// so the next Toggle opens a new one.
    /// </summary>
    private static CampViewModel? _open;

    public CampView? view;

    /// <summary>Opens the camp, or closes the open one.</summary>
    public static void Toggle()
    {
        if (_open == null) _open = new CampViewModel();
        else _open.dispose();
    }

    public override void create()
    {
        view = new CampView();
        base.create();
    }

    public override void addEvent() => Listen(CoreEvents.CHAPTER_MODEL_ADD, Leave);

    public override void dispose()
    {
        base.dispose();
        view?.dispose();
        (view, _open) = (null, null);
    }

    private void Leave(object? _) => dispose();
}

/// <summary>The player's heroes or soldiers as a grid of cards.</summary>
public class CampView : ViewBase<CampModelVo>
{
    public const string Template = "CampUI@Camp";

    private const string modelID = "modelID", name = "name", hp = "hp", maxHp = "maxHp", at = "at", def = "def",
        cri = "cri", suckHp = "suckHp";
    private const string Chosen = "button_primary", Other = "button_secondary";
    private const int FightText = 101, FightPart = 2, HeroTab = 0, TroopTab = 1;
    private const float Column = 400, Row = 140, Left = -150;

    private static readonly Color Grey = new(0.6f, 0.6f, 0.6f);

    public Node view = null!;
    public bool isHero = true;
    public int num, campip;
    public string pic = "";
    public PlayerEntity? entity;

    public Node _item = null!;
    public readonly List<Node> _herolist = [];
    public List<RoleInfo> _roleList = [];
    /// <summary>
    /// Has to stay a plain writable field: Take changes the struct in place, and through a property
    /// or a readonly field it would change only a copy.
    /// </summary>
    public SoldierData _soldierData;

    private readonly List<CampRoleVo> _cards = [];
    private Node _scroll = null!;
    private (Button Button, Label Label) _heroTab, _troopTab;

    public override void create()
    {
        view = Content.Make(Template, UIManager.Instance.UIRoot)!;
        (_heroTab, _troopTab) = (TabOf("Bnt_HeroChoose", "La_HeroChoose"), TabOf("Bnt_TroopChoose", "La_TroopChoose"));
        (_scroll, _item) = (view.Search("HeroScroll")!, view.Find("CampSelect/HeroItem@0")!);
        // Null without a scene or when the role is no PlayerEntity; RolesOf then turns to the
        // army. Set before creatcamp, which already reads it.
        entity = SceneManager.curScene?.myRoleEntity as PlayerEntity;
        creatcamp(HeroTab);
        base.create();
    }

    public void creatcamp(int tab)
    {
        isHero = tab == HeroTab;
        (_heroTab.Button.Node.Get<Picture>()!.Name, _troopTab.Button.Node.Get<Picture>()!.Name) =
            isHero ? (Chosen, Other) : (Other, Chosen);
        (_heroTab.Label.Color, _troopTab.Label.Color) = isHero ? (Color.White, Grey) : (Grey, Color.White);
        ClearCards();
        _roleList = RolesOf(isHero);
        pic = isHero ? "hero_midicon" : "troop_midicon";
        num = _roleList.Count;
        // Makes at least one card: with no units num is 0, yet one bare copy of the template
        // stands in the grid, and creattroop neither fills it nor gives it a click handler.
        for (var card = 0; card < Math.Max(num, 1); card++)
        {
            _herolist.Add(_item.Copy(_scroll));
            _herolist[card].Shown = true;
        }
        creattroop();
    }

    public void creattroop()
    {
        foreach (var (index, role) in _roleList.Index())
        {
            // Two columns, filled row by row: index 3 gives x = 1 * 400 - 150 = 250 and y = 140 -
            // 1 * 140 = 0, as 3 / 2 is cut to 1.
            var (card, kind) = (_herolist[index], isHero ? PlayerEntity.RoleType.hero : PlayerEntity.RoleType.soldier);
            (card.Name, card.Position) = ($"HeroItem@{index}", new Vector3(index % 2 * Column + Left, Row - index / 2 * Row, 0));
            campip = ColumnText.IntOrZero(role.ID);
            // The info is matched by position, not by ID; past the end of the ReadEntity list it
            // is null.
            _cards.Add(new CampRoleVo(kind, index, isHero ? ReadEntity.HeroInfo.ElementAtOrDefault(index) : null,
                isHero ? null : ReadEntity.soldierInfo.ElementAtOrDefault(index)));
            card.Need<Listener>().onClick = addhero;
            // Without a table row the card keeps the template's pictures and texts, but its name,
            // place, data and click handler are already set.
            if (ConfigManager.Instance.GetMonsterDBNode(campip) is not { } row) continue;
            card.Find("Sp_HeroPic")!.Get<Picture>()!.Image = Content.FindImage("hero_midicon_Common", $"{row.modelID}");
            card.Find("Sp_Tip")!.Get<Picture>()!.Image = Content.FindImage("hero_mark_Common", $"tip{row.vocationType}");
            card.Find("Sp_Star")!.Shown = !isHero;
            card.Find("La_HeroName")!.Get<Label>()!.Text = QualityColorManager.SetQualityColor(row.quality - 1, this.GetText(row.nameID));
            card.Find("La_HeroLevel")!.Get<Label>()!.Text = $"{role.lv}";
            card.Find("La_HeroFight")!.Get<Label>()!.Text =
                $"{this.GetText(FightText, FightPart)} {CommonFunction.ChangeNumber(role.fight)}";
        }
    }

    /// <summary>Opens the dressing room for a hero; for a soldier, asks the server for its data.</summary>
    public void addhero(Node card)
    {
        MyDebug.LogWarning("选择英雄--->" + card.Name);
        var index = card.Name[^1] - '0';
        if (_cards.ElementAtOrDefault(index) is { roleType: PlayerEntity.RoleType.soldier }) getSoldierInfoByID(_roleList[index].ID);
        // Sent for soldiers, too, with null in place of a hero, so a listener must expect null.
        DispatchMethod.dispatchEvent(HeroRoomEvents.HERO_SELECT_MODEL_ADD,
            isHero ? new HeroModelVo { campid = HeroTab, campindex = index } : null);
    }

    public void campback(Node _) => DispatchMethod.dispatchEvent(CoreEvents.CHAPTER_MODEL_ADD);

    public void getSoldierInfoByID(string id)
    {
        // Listens before asking, so that even an immediate reply is heard; onRecSoldierInfo takes
        // itself off again at its end, which is why each request hooks it anew.
        Listen(CampEvents.SC_GetPlayerSoldiersResult, onRecSoldierInfo);
        RoleManager.Request(CampEvents.CS_GetPlayerSoldiers, RoleManager.Instance.getEntityID(), id);
    }

    public void onRecSoldierInfo(object? reply)
    {
        // Starts from zeros and nulls, so that a value missing from this reply isn't left over
        // from the last soldier.
        _soldierData = default;
        foreach (var text in (reply as List<object> ?? []).Select(Reply.TextOf))
        {
            // Takes exactly two parts: "at:35" passes, while a text with no colon or with two is
            // skipped without a log entry.
            if (text.Split(':') is not [var key, var value]) continue;
            if (!_soldierData.Take(key, value)) MyDebug.LogError("没有接收的参数： " + key);
        }
        MyDebug.Log($"获取雇佣兵数据结果 at ： {_soldierData.at}");
        view.Search("La_Soldier")!.Get<Label>()!.Text = DisplayLanguage.Pick(
            $"{_soldierData.name}：生命 {_soldierData.maxHp}，攻击 {_soldierData.at}，防御 {_soldierData.def}",
            $"{_soldierData.name}: life {_soldierData.maxHp}, attack {_soldierData.at}, defence {_soldierData.def}");
        DispatchMethod.removeEvent(CampEvents.SC_GetPlayerSoldiersResult, onRecSoldierInfo);
    }

    public override void addEvents()
    {
        _heroTab.Button.Clicks.Add(ShowHeroes);
        _troopTab.Button.Clicks.Add(ShowTroops);
        view.Search("Bnt_CampBack")!.Get<Button>()!.Clicks.Add(campback);
    }

    public override void removeEvents()
    {
        base.removeEvents();
        _heroTab.Button.Clicks.Remove(ShowHeroes);
        _troopTab.Button.Clicks.Remove(ShowTroops);
    }

    public override void dispose()
    {
        ClearCards();
        base.dispose();
        view.Destroy();
        ResourcesManager.Remove(Template);
    }

    private void ShowHeroes(Node _) => creatcamp(HeroTab);

    private void ShowTroops(Node _) => creatcamp(TroopTab);

    private (Button Button, Label Label) TabOf(string button, string label) =>
        (view.Search(button)!.Get<Button>()!, view.Search(label)!.Get<Label>()!);

    private void ClearCards()
    {
        foreach (var card in _herolist)
        {
            card.Get<Listener>()?.onClick = null;
            card.Destroy();
        }
        // Both lists are emptied together to keep their indexes in step. _roleList is left alone,
        // as it may be the entity's own list.
        _herolist.Clear();
        _cards.Clear();
    }

    // The units that the server has listed or, without such a list, those of the army.
    private List<RoleInfo> RolesOf(bool heroes)
    {
        var listed = heroes ? entity?.heroInfoList : entity?.soldierInfoList;
        // An empty list counts as none. A filled one is returned itself, not copied, so changes
        // made through _roleList would reach its owner.
        if (listed is { Count: > 0 }) return listed;
        // Both hp and maxHp take ROLE_MAX_HP, so a unit from the army appears at full life.
        return [.. BattleQueueVo.Instance.AllDateList.Where(unit => unit.isHero == heroes).Select(unit => new RoleInfo
        {
            ID = $"{unit.sID}", roleID = $"{unit.ID}", name = unit.Name, lv = unit.level, fight = unit.power,
            hp = (int)unit.GetAttrValue(AttrType.ROLE_MAX_HP), maxHp = (int)unit.GetAttrValue(AttrType.ROLE_MAX_HP),
            at = (int)unit.GetAttrValue(AttrType.ROLE_AT), def = (int)unit.GetAttrValue(AttrType.ROLE_DF),
        })];
    }

    /// <summary>What the server tells of one soldier.</summary>
    public struct SoldierData
    {
        public string modelID, name;
        public int hp, maxHp, at, def;
        public float cri, suckHp;

        /// <summary>False for an unknown key.</summary>
        internal bool Take(string key, string value)
        {
            // The whole-number fields go through float and lose their fraction: 12.9 becomes 12.
            float Number() => CommonTool.getFloatByString(value);
            switch (key)
            {
                // The prefix CampView picks the constant that holds the key; inside this struct
                // the bare name means the field that takes the value.
                case CampView.modelID: modelID = value; break;
                case CampView.name: name = value; break;
                case CampView.hp: hp = (int)Number(); break;
                case CampView.maxHp: maxHp = (int)Number(); break;
                case CampView.at: at = (int)Number(); break;
                case CampView.def: def = (int)Number(); break;
                case CampView.cri: cri = Number(); break;
                case CampView.suckHp: suckHp = Number(); break;
                default: return false;
            }
            return true;
        }
    }
}
