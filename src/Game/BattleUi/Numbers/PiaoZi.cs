namespace Lantern.Game.BattleUi;

/// <summary>The attribute that a text names: defence, attack, speed, critical defence, parry, critical chance and so on.</summary>
public enum PiaoZiType { FangYu, GongJi, SuDu, BaoKang, GeDang, BaoJi, BaoShuang, ShangZeng, ShangJian, ShengMing, PoDang, GeDangPower }

/// <summary>The rising text of a changed attribute. A newer text over the same place pushes the older ones up.</summary>
public class PiaoZi : UIBasePanel
{
    public const string ITEM_PATH = "UI_PiaoZi@01", Group = ITEM_PATH + "Group";

    private const int Greatest = 999, FirstNameText = 8000, SideText = 8024, RaiseSteps = 8;
    private const float ShownSeconds = 2.5f, Raise = 5;

    private static readonly Vector3 BesideHead = new(35, -40, 0), OverSide = new(100, 80, 0);
    private static readonly Stack<PiaoZi> m_pool = [];

    [Bound] public Label typeLabel = null!, number = null!;
    [Bound] public FadeTween m_TweemAlpha = null!;
    [Bound] public ScaleTween m_TweenScale = null!;
    [Bound] public MoveWard m_move = null!;

    private string? registerEventId;

    /// <summary>Buffs report their changes here. Nothing is shown, as a battle shows buffs by icons on the cards, not by texts.</summary>
    public static void CreatePiaoZiDelay(int value, Node transf, PiaoZiType type, float time) { }

    /// <summary>Shows a change over a unit or, at that <paramref name="size"/>, over the player's whole side.</summary>
    public static void Create(int value, float size, Node? role, PiaoZiType type)
    {
        if (value != 0) GetItem()?.Init(value, size, role, type);
    }

    public static PiaoZi? GetItem() =>
        m_pool.TryPop(out var spare) && spare.Alive() ? spare : ResourcesManager.Load(ITEM_PATH)?.Get<PiaoZi>();

    public static void PushItem(PiaoZi item) => m_pool.Push(item);

    public void overdrive(object? _)
    {
        for (var step = 0; step < RaiseSteps; step++)
            DelayFixed.getInstance.RunFunctionForFixed(() => Node.Position += Vector3.UnitY * Raise, Node, step);
    }

    protected override void RemoveEvent()
    {
        if (registerEventId != null) DispatchMethod.removeEvent(registerEventId, overdrive);
        registerEventId = null;
    }

    private void Init(int value, float size, Node? role, PiaoZiType type)
    {
        Place(role?.Get<Role>());
        Write(Math.Clamp(value, -Greatest, Greatest), type);
        if (role == null) typeLabel.Text = $"{this.GetText(SideText)} {typeLabel.Text}";
        m_TweenScale.To = new Vector3(role == null ? size : Math.Abs(value) switch { <= 9 => 0.9f, <= 50 => 1, _ => 1.1f });
        Node.Shown = true;
        m_move.ReSet();
        m_TweemAlpha.Restart();
        m_TweenScale.Restart();
        Later(Retire, ShownSeconds);
    }

    private void Place(Role? unit)
    {
        if (UIBloodNumPlayControl.Instance?.Node is not { } layer) return;
        Node.Put(layer);
        var heads = (unit != null ? [unit] : RoleProbe.Instance.mTeam1.FindAll(own => own.Alive())).ConvertAll(own => own.HeadIn(layer));
        if (heads.Count == 0) return;
        Node.Position = new Vector3(heads.Average(head => head.X), heads[0].Y, 0) + (unit != null ? BesideHead : OverSide);

        registerEventId = Group + (unit != null ? Node.Position.X : "common");
        DispatchMethod.dispatchEvent(registerEventId);
        DispatchMethod.registerEvent(registerEventId, overdrive);
    }

    private void Write(int value, PiaoZiType type)
    {
        var isNegative = value < 0;
        number.Text = $"{value:+0;-0}";
        typeLabel.Text = this.GetText(FirstNameText + 2 * (int)type);
        if (GameColor.Instance?.GetPropZiInfo(2 * (int)type + (isNegative ? 1 : 0))
            is [var top, var bottom, var upper, var lower, var tint])
            (number.Upper, number.Lower, typeLabel.Upper, typeLabel.Lower, typeLabel.Color) = (top, bottom, upper, lower, tint);
    }

    private void Retire()
    {
        Node.Shown = false;
        RemoveEvent();
        PushItem(this);
    }
}
