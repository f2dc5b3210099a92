namespace Lantern.Game.BattleUi;

/// <summary>After a victory, presents the units who join or, at a feast, the rare goods found. It closes by itself after a while.</summary>
public class VictoryAward : UIBaseView
{
    public const string Template = "VictoryAward@01";

    /// <summary>Qualities above this one are rare.</summary>
    public const int CommonQuality = 3;

    private const int PassSeconds = 10;
    private const float CardSeconds = 0.5f, RareSeconds = 0.2f, GreetingSeconds = 15;
    private const float AloneSize = 1.5f;
    private const int Vibration = 20, Margins = 160, SmallestBand = 560;

    /// <summary>Partners of a higher quality make an entrance.</summary>
    private const int PlainPartner = 2003;

    /// <summary>The dealing waits while a rare unit is presented.</summary>
    [Lasts(One.Fight)] public static bool Loop;

    /// <summary>The real time at which a unit's page last closed by itself.</summary>
    [Lasts(One.Login)] public static float PassedAt = float.MinValue;

    [Bound] public Grid TenParent = null!;
    [Bound] public Widget band = null!;
    [Bound] public Node goodsTitle = null!, unitsTitle = null!;
    [Bound] public TurnsByItself goOn = null!;

    public Node? m_effcet;

    /// <summary>The list names units, not goods.</summary>
    public bool isMercenary;
    public bool isCreate, quit;
    public List<int> m_list = [], m_count = [];

    private UIBaseView? _greeting;

    private static ConfigManager Config => ConfigManager.Instance;

    /// <summary>The won units that the player has never had. Only this page tells of them.</summary>
    public static List<ItemDBNode> Newcomers => Won.FindAll(row => row.type == (int)GoodsType.Partner
        && BagVo.Instance.GetGoodsNum(row.id) <= Goods[row.id] && !StoryVo.Instance.Introduced.Contains(row.id));

    /// <summary>The part of the reward that this page presents: newcomers, else a feast's rare goods.</summary>
    public static List<ItemDBNode> Treasures => Newcomers is { Count: > 0 } units ? units
        : RoadHome.IsFeast ? Won.FindAll(row => row.quality > CommonQuality && row.bagIndex > 0) : [];

    private static List<ItemDBNode> Won => [.. Goods.Keys.Select(Config.GetItemDBNodeByID).OfType<ItemDBNode>()];

    private static IReadOnlyDictionary<int, int> Goods =>
        BattleResultVo.Instance.ShownReward?.goodsMap ?? new OrderedDictionary<int, int>();

    /// <summary>What only the pages after the result would have shown: newcomers and, at a feast, the box.</summary>
    public static List<GoodsVO> Unseen() =>
    [
        .. Newcomers.Select(row => GoodsVO.Of(row.id, Goods[row.id])),
        .. RoadHome.IsFeast && VictoryPanel.HasBox
            ? VictoryModuleVo.Instance.BoxReward.Select(item => GoodsVO.Of(item.id, item.count)) : [],
    ];

    /// <summary>Opens the page for the reward's treasures; without any, the next page follows at once.</summary>
    public static void Begin()
    {
        var dealt = Treasures;
        if (dealt.Count > 0) Stage.Current.KeepPicture();
        if (dealt.Count == 0 || UIManager.Instance.Open<VictoryAward>(Template) is not { } screen) VictoryPanel.TurnThePage();
        else screen.Init(dealt.ConvertAll(row => row.id), dealt.ConvertAll(row => Goods[row.id]), dealt[0].type == (int)GoodsType.Partner);
    }

    public static void SetBool() => Loop = false;

    public void Init(List<int> listID, List<int> listCount, bool areUnits = false)
    {
        (m_list, m_count, isMercenary) = (listID, listCount, areUnits);
        (goodsTitle.Shown, unitsTitle.Shown) = (!areUnits, areUnits);
        if (listID.Count == 1) TenParent.Node.Scale *= AloneSize;
        band.Width = Math.Clamp(Margins + TenParent.Cell.X * listID.Count, SmallestBand, band.Width);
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
        CloseView(delayTime: 0);
        if (_greeting.Alive()) CommonTool.Destroy(_greeting.Node);
        VictoryPanel.TurnThePage();
    }

    private IEnumerator<Rest> Deal()
    {
        foreach (var (id, count) in m_list.Zip(m_count))
        {
            var unit = isMercenary ? Config.GetMonsterDBNode(id) : null;
            if ((isMercenary ? unit?.quality : Config.GetItemDBNodeByID(id)?.quality) is not { } quality) continue;
            var isRare = quality > CommonQuality || unit is { isHero: true };
            SDKManager.Vibrate(Vibration);
            if (isRare && unit != null && m_list.Count > 1) CreateEffect2();
            if (isRare) yield return Rest.Seconds(RareSeconds);

            // A single unit gets no card, only the page that presents it.
            DispatchMethod.dispatchEvent(RhythmEvents.SOUND_UI, UISoundType.Obtain);
            if (unit != null && m_list.Count == 1)
            {
                yield return Greet(id);
                break;
            }
            var card = ResourcesManager.Load(unit == null ? VictoryItem.Template : unit.isHero ? "ExtractHero@01" : "ExtractNPC@01")!;
            Place(card);
            if (unit == null) card.Get<VictoryItem>()!.Init2(id, count);
            else card.Get<IUnitCard>()!.SetDate(unit);
            yield return Rest.Seconds(CardSeconds);

            if (isRare && unit != null) yield return Greet(id);
        }
        quit = true;
        if (isMercenary && m_list.Count == 1) OnBackLevelSelectView();
        goOn.Node.Shown = !IsClosing;
        if (!IsClosing) goOn.After(PassSeconds, OnBackLevelSelectView, () => !UIManager.Instance.IsTopBelowGuide(this));
    }

    /// <summary>Presents a unit for a while, or until a tap: a partner on its stage, a soldier on its sheet.</summary>
    private Rest Greet(int id)
    {
        Loop = true;
        if (SoulMasterVo.IsSoldier(id))
        {
            var sheet = UIManager.Instance.Open<ExtractRare>(ExtractRare.Template)!;
            sheet.Init(id);
            sheet.news.Shown = true;
            sheet.Later(() => PassBy(sheet.OnNext), GreetingSeconds);
            _greeting = sheet;
        }
        else
        {
            var makesAnEntrance = Config.GetMonsterDBNode(id)?.initQuality > PlainPartner;
            var stage = UIManager.Instance.Open<UIBaseView>(UIConfig.PickCardResultDisplayPanel,
                new PickCardResultDisplayParam(id, makesAnEntrance))!;
            stage.Later(PassUnread, GreetingSeconds, every: 1);
            _greeting = stage;

            // The unit's page stays while the player reads a skill or the story above it.
            void PassUnread()
            {
                if (UIManager.Instance.IsTopBelowGuide(stage)) PassBy(() => stage.Node.Send("OnClick"));
            }
        }
        _greeting.onDestory += _ => SetBool();
        return Rest.Until(() => !Loop || _greeting.IsClosing);  // the next page opens at once, so that the empty stage is not seen
    }

    private static void PassBy(Action page)
    {
        PassedAt = Now.Real;
        page();
    }

    private void Place(Node card)
    {
        card.Put(TenParent.Node);
        TenParent.LayOut();
    }
}
