namespace Lantern.Game.Features.Guild;

/// <summary>What the guild's screens share.</summary>
public static class GuildScreens
{
    public static void Show(this LoopPool list, System.Collections.IList items)
    {
        list.SetList(items);
        list.ReSet();
    }

    public static void Raise(string name, object? payload = null) => DispatchMethod.dispatchEvent(name, payload);

    /// <summary>Opens the template that is named like the screen's class.</summary>
    public static void Open<T>(object? data = null) where T : UIBaseView => UIManager.Instance.OpenPanel(typeof(T).Name + "@01", data);

    /// <summary>Opens the rules under a text whose first part is their title.</summary>
    public static void Explain(int text) => Tips.CreateTipsGameRule(typeof(GuildScreens).GetText(text), typeof(GuildScreens).GetText(text, 1));
}

/// <summary>A part of the guild window, which draws itself from the store when it starts and at each of its events.</summary>
public abstract class GuildPage(params string[] updates) : UIBasePanel
{
    private readonly List<(string Name, MethodDelgate Handler)> _heard = [];

    protected static FamilyVo Store => FamilyVo.Instance;

    protected abstract void Draw();

    protected void Listen(string name, MethodDelgate handler)
    {
        _heard.Add((name, handler));
        DispatchMethod.registerEvent(name, handler);
    }

    protected override void RegistEvent()
    {
        foreach (var update in updates) Listen(update, _ => Draw());
    }

    protected override void OnInit() => Draw();

    protected override void RemoveEvent() => _heard.ForEach(heard => DispatchMethod.removeEvent(heard.Name, heard.Handler));
}

/// <summary>A window over the guild's. It closes with that, or at one of its own events.</summary>
public abstract class GuildPopup : UIBaseView
{
    private readonly string[] _closers;

    protected GuildPopup(params string[] closers) => (_closers, m_UIBaseType) = (closers, UIBaseType.GuildView);

    protected static FamilyVo Store => FamilyVo.Instance;

    [Op] public override void OnClose() => CloseView();

    protected override void RegistEvent()
    {
        foreach (var closer in _closers.Append(GuildEvents.Family_MODEL_REMOVE).Append(GuildEvents.FamilyCreatePanelQuit)) Listen(closer, _ => OnClose());
    }
}

/// <summary>A question with a price in gems. The price is only shown: the server checks it.</summary>
public abstract class GuildDeal(params string[] closers) : GuildPopup(closers)
{
    [Bound] public Label m_need = null!, m_curr = null!;
    [Bound] public Label? m_des;

    [Op] public abstract void OnConfirm();

    protected void ShowPrice(int price)
    {
        var gems = RoleManager.Instance.GetMoney();
        (m_need.Text, m_curr.Text) = ($"{price}", gems < price ? gems.In(colour.red) : $"{gems}");
    }
}
