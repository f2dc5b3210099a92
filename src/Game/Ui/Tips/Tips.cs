namespace Lantern.Game.Ui;

/// <summary>Makes the pop-ups through which every feature talks to the player: toasts, questions, rewards and bubbles.</summary>
public static class Tips
{
    public const string ToastTemplate = "TipsText@0", BoxTemplate = "TipsBox@0";

    [Lasts(One.Login)] public static bool isStart = true;              // no reward pop-up is pending
    [Lasts(One.Login)] public static readonly List<object> m_AllList = [];

    [Lasts(One.Login)] private static Node? _toast, _toolTip;

    private static Node? Root => UIManager.Instance.UIRoot;

    /// <summary>Shows one line for two seconds, in place of the toast before it.</summary>
    public static Node? CreateTipsText(string str)
    {
        CommonTool.Destroy(_toast);
        _toast = ResourcesManager.Load(ToastTemplate);
        _toast?.Get<TipsText>()?.SetText(str);
        return _toast;
    }

    public static Node? CreateTipsText(string str, float f)
    {
        var toast = CreateTipsText(str);
        toast?.Position = new Vector3(0, 0, f);
        return toast;
    }

    /// <summary>Asks a question. The callbacks get the box and must close it.</summary>
    public static TipsBox CreateTipsBox(Action<Node>? YesBut, Action<Node>? NoBut, string str, string tipName = BoxTemplate)
    {
        var box = UIManager.Instance.Open<TipsBox>(tipName)!;
        (box.ComfirmFun, box.RefuseFun) = (YesBut, NoBut);
        box.SetText(str);
        return box;
    }

    /// <summary>Asks a question in a box that closes itself.</summary>
    public static TipsBox CreateTipsBox(Action YesBut, string str, string tipName = BoxTemplate)
    {
        var box = ResourcesManager.Load(tipName)!.Get<TipsBox>()!;
        box.ComfirmFun2 = YesBut;
        box.SetText(str);
        return box;
    }

    public static void CreateTipsGoods(GoodsVO goods, float time = 0) => CreateTipsGoods([goods], time);

    /// <summary>Shows goods and units as a reward; all that arrive within <paramref name="time"/> of the first share one pop-up.</summary>
    public static void CreateTipsGoods(IEnumerable<object> rewards, float time = 0)
    {
        m_AllList.AddRange(rewards);
        if (!isStart) return;
        isStart = false;
        DelayFixed.getInstance.RunFunctionForSeconds(DelayFun, Root, time);
    }

    public static void DelayFun()
    {
        isStart = true;
        ResourcesManager.Load(TipsGoodS.ITEM_PATH)?.Get<TipsGoodS>()?.SetData([.. m_AllList]);
        m_AllList.Clear();
        DispatchMethod.dispatchEvent(RhythmEvents.SOUND_UI, UISoundType.Victory);
    }

    public static Vector3 GetTipsMiniVector(Node parentTrans) => TowardsMiddle(parentTrans, 0.5f, 0.5f);
    public static Vector3 GetTipsCountDownVector(Node parentTrans) => TowardsMiddle(parentTrans, 0.6f, 0.05f);
    public static Vector3 GetVictoryTipsExplainTipsVector(Node parentTrans) => TowardsMiddle(parentTrans, 1.5f, 0.2f);

    public static Node? CreateToolTips(string str, Node? Parent = null)
    {
        CommonTool.Destroy(_toolTip);
        _toolTip = Parent == null ? Bubble("ToolTips@01", Root, Vector3.Zero) : Bubble("ToolTips@01", Parent, GetTipsMiniVector(Parent));
        _toolTip?.Get<ToolTips>()?.Text = str;
        return _toolTip;
    }

    public static Node? CreateCountDownTipsMini(Node Parent) =>
        Bubble("TipsCountDown@0", Parent.Parent, GetTipsCountDownVector(Parent.Parent ?? Parent));

    public static Node? CreateCountDownTipsMini2(Node Parent) => Bubble("TipsCountDown2@0", Root, Parent.WorldPosition);

    /// <summary>Describes goods in a bubble beside <paramref name="Parent"/>; the caller destroys it.</summary>
    public static Node? CreateTipsMini(Node Parent, GoodsVO gvo)
    {
        var bubble = Bubble("TipsMini@0", Root, GetTipsMiniVector(Parent));
        bubble?.Get<GoodsDescriptionTips>()?.SetDate(gvo);
        return bubble;
    }

    public static Node? CreateTipsMini(Node Parent, int ID, int attack, int defense, int blood)
    {
        var bubble = Bubble("TipsMini@1", Root, GetTipsMiniVector(Parent));
        foreach (var (name, gain) in new[] { ("Label_A", attack), ("Label_B", defense), ("Label_C", blood) })
            bubble?.Find(name)?.Get<Label>()?.Text = $"+{gain}";
        return bubble;
    }

    /// <summary>Shows a page of text that is not in the text table.</summary>
    public static void CreateTipsGameRule(string title, string text)
    {
        if (UIManager.Instance.Open<TipsGameRule>(UIConfig.TipsGameRule) is not { } page) return;
        page.SetText(title, text);
        page.m_UIBaseType = UIBaseType.LoginAccountView;        // above the login screens, which show the legal texts
        page.UpdatePanel();
    }

    public static void CreateUITransitionEffect(float delayTime) =>
        ResourcesManager.Load(UITransitionEffect.ITEM_PATH)?.Get<UITransitionEffect>()?.SetData(delayTime);

    /// <summary>Lists the ways to get an item or a unit.</summary>
    public static void CreateSourceTips(int ID) => UIManager.Instance.Open<SourceTips>(SourceTips.PATH)?.SetData(ID);

    private static Node? Bubble(string template, Node? parent, Vector3 worldPlace)
    {
        var bubble = ResourcesManager.Load(template);
        bubble?.Put(parent);
        bubble?.WorldPosition = worldPlace;
        return bubble;
    }

    // World units: the screen is 2 high and has its middle at the origin.
    private static Vector3 TowardsMiddle(Node from, float across, float up)
    {
        var place = from.WorldPosition;
        return new Vector3(place.X + (place.X > 0 ? -across : across), place.Y + (place.Y > 0 ? -up : up), 0);
    }
}
