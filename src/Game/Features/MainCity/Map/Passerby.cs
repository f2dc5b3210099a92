namespace Lantern.Game.Features.MainCity;

/// <summary>
/// The name of another player on the map, which shows when this player is near. A robot's cogwheel always shows.
/// A tap on the figure opens that player's card.
/// </summary>
public class Passerby : Component
{
    private const float Margin = 26, KeyWidth = 18, Near = 180;

    [Bound] public Node clockwork = null!;
    [Bound] public Picture plate = null!;
    [Bound] public Label personName = null!;

    private Role _role = null!;
    private string _name = "";
    private bool _english, _isNear;

    public static Passerby? Of(Role person) => person.Node.Find(nameof(Passerby))?.Get<Passerby>();

    public static void Attach(Role person) => Content.Make("Passerby@01", person.Node)!.Name = nameof(Passerby);

    [Op]
    public void OnClick()
    {
        FriendModuleVo.Instance.Type = 0;
        DispatchMethod.dispatchEvent(SocialEvents.CS_LookInfo, _role.mEntity!.getDBID());
    }

    protected override void OnMade()
    {
        _role = Node.Above<Role>()!;
        _role.Node.Scale = new Vector3(CityFigures.FigureScale);
        Node.Scale = new Vector3(1 / CityFigures.FigureScale);
        ShowName();
    }

    protected override void OnFrame()
    {
        var isNear = RoleManager.Instance.GetRole() is { } player && player.Alive()
            && Vector2.Distance(player.Node.WorldPosition.AsVector2(), _role.Node.WorldPosition.AsVector2()) < Near;
        if (_english != Content.English || _isNear != isNear || (_role.mEntity is { } owner && NameOf(owner) != _name))
        {
            _isNear = isNear;
            ShowName();
        }
        if (_role.mEntity is { tempPath.Count: > 0, _stepX: not 0 } person) person._roleBaseAI?.scale = Math.Sign(person._stepX);
        _role.Node.Scale = Vector3.CopySign(new Vector3(CityFigures.FigureScale), _role.Node.Scale);

        // The figure is mirrored when it turns round, but its name must not be.
        Node.Scale = Vector3.CopySign(Node.Scale, _role.Node.Scale with { Y = 1, Z = 1 });
    }

    private void ShowName()
    {
        _english = Content.English;
        var isRobot = _role.mEntity!.isRobot;
        personName.Text = Contenders.Name(_name = NameOf(_role.mEntity));
        clockwork.Shown = isRobot;
        plate.Width = personName.TextWidth + Margin + (isRobot ? KeyWidth : 0);
        personName.Node.Position = personName.Node.Position with { X = isRobot ? KeyWidth / 2 : 0 };
        clockwork.Position = clockwork.Position with { X = _isNear ? -plate.Width / 2 + KeyWidth : 0 };
        plate.Alpha = personName.Alpha = _isNear ? 1 : 0;
    }

    private static string NameOf(Entity person) => person.GetAttrValueFromString(PropIDType.ROLE_NAME);
}
