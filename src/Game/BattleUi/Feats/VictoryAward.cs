namespace Lantern.Game.BattleUi;

/// <summary>The last screen of a victory: deals out, card by card, the units who join or else the rare goods found.</summary>
public class VictoryAward : UIBaseView
{
    public const string Template = "VictoryAward@01";

    /// <summary>Qualities above this one are rare.</summary>
    public const int CommonQuality = 3;

    private const float CardSeconds = 0.5f, RareSeconds = 0.2f;
    private const int Vibration = 20;

    /// <summary>The dealing waits while a rare unit is presented.</summary>
    public static bool Loop;

    [Bound] public Grid TenParent = null!;
    [Bound] public Node goodsTitle = null!, unitsTitle = null!, goOn = null!;

    public Node? m_effcet;

    /// <summary>The list names units, not goods.</summary>
    public bool isMercenary;
    public bool isCreate, quit;
    public List<int> m_list = [], m_count = [];

    private static ConfigManager Config => ConfigManager.Instance;

    /// <summary>Opens for what is worth dealing in the level's reward; with nothing of the kind, goes home.</summary>
    public static void Begin()
    {
        var result = BattleResultVo.Instance;
        var goods = result.curResultType == BattleResultModule.BattleResultType.PveWin ? result.pveRewardInfo?.goodsMap : null;
        var rows = goods?.Keys.Select(Config.GetItemDBNodeByID).OfType<ItemDBNode>().ToList() ?? [];
        var units = rows.FindAll(row => row.type == (int)GoodsType.Partner);
        var dealt = units.Count > 0 ? units : rows.FindAll(row => row.quality > CommonQuality && row.bagIndex > 0);
        if (dealt.Count == 0 || UIManager.Instance.OpenPanel(Template)?.Get<VictoryAward>() is not { } screen)
        {
            GoHome();
            return;
        }
        screen.Init(dealt.ConvertAll(row => row.id), dealt.ConvertAll(row => goods![row.id]), units.Count > 0);
    }

    public static void SetBool() => Loop = false;

    public void Init(List<int> listID, List<int> listCount, bool areUnits = false)
    {
        (m_list, m_count, isMercenary) = (listID, listCount, areUnits);
        (goodsTitle.Shown, unitsTitle.Shown) = (!areUnits, areUnits);
        Later(createItem, CardSeconds);
    }

    public void createItem()
    {
        if (isCreate) return;
        isCreate = true;
        SetBool();
        Run(Deal());
    }

    /// <summary>Lights up the place of the next card.</summary>
    public void CreateEffect2()
    {
        CommonTool.Destroy(m_effcet);
        m_effcet = ResourcesManager.Load("RareFlash@01")!;
        Place(m_effcet);
        m_effcet.Put(Node, Keep.World);
    }

    [Op]
    public void OnBackLevelSelectView()
    {
        if (!quit || IsClosing) return;
        CloseView();
        GoHome();
    }

    private static void GoHome()
    {
        PVEManager.Instance.isEndPVEBattle = false;
        BattleResultPanel.Leave(BattleUiEvents.CC_StopFight);
    }

    private IEnumerator<Rest> Deal()
    {
        foreach (var (id, count) in m_list.Zip(m_count))
        {
            var unit = isMercenary ? Config.GetMonsterDBNode(id) : null;
            if ((isMercenary ? unit?.quality : Config.GetItemDBNodeByID(id)?.quality) is not { } quality) continue;
            var isRare = quality > CommonQuality || unit is { isHero: true };
            SDKManager.Vibrate(Vibration);
            if (isRare && unit != null) CreateEffect2();
            if (isRare) yield return Rest.Seconds(RareSeconds);

            DispatchMethod.dispatchEvent(RhythmEvents.SOUND_UI, UISoundType.Obtain);
            var card = ResourcesManager.Load(unit == null ? VictoryItem.Template : unit.isHero ? "ExtractHero@01" : "ExtractNPC@01")!;
            Place(card);
            if (unit == null) card.Get<VictoryItem>()!.Init2(id, count);
            else card.Get<ExtractNPC>()!.Init(unit);
            yield return Rest.Seconds(CardSeconds);

            if (!isRare || unit == null) continue;
            Loop = true;
            var popup = UIManager.Instance.OpenPanel(ExtractRare.Template)!.Get<ExtractRare>()!;
            popup.Init(id);
            popup.onDestory += _ => SetBool();
            yield return Rest.Until(() => !Loop);
        }
        goOn.Shown = quit = true;
    }

    private void Place(Node card)
    {
        card.Put(TenParent.Node);
        TenParent.LayOut();
    }
}
