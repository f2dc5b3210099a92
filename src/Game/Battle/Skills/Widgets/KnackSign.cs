namespace Lantern.Game.Battle.Skills;

/// <summary>Shows for a moment, over a unit, the skill that it has just used by itself.</summary>
public class KnackSign : Component
{
    private const string Template = "KnackSign@01";
    private const float ShownSeconds = 1.5f, RestSeconds = 5;

    /// <summary>A unit's life bar lies between its head and the sign.</summary>
    private const float AboveABar = 34;

    /// <summary>The height of a sign. One that has no room beside another moves up by so much.</summary>
    private const float Storey = 76;

    /// <summary>Higher up a sign would lie behind the frame of the stage.</summary>
    private const float Ceiling = HudEdge.High - 3;

    /// <summary>A foe this tall reaches the strip with the stage's notes, so the sign stands beside its bar.</summary>
    private const float Tall = 125, BesideABar = 62;

    private const float Margin = 10;

    [Bound] public Picture icon = null!;
    [Bound] public Label nameLabel = null!;

    private Role? _owner;
    private bool? _isBeside;
    private float _above;

    /// <summary>Shows the skill's sign over its caster, unless that was shown a moment ago. In the city the level's name hangs there.</summary>
    public static void Show(MySkillBase skill)
    {
        if (GameData.mainScene) return;
        if (skill is not { Caster: { } owner, mSkillDBNode: { } row } || Now.Game < skill.signedAt + RestSeconds) return;
        skill.signedAt = Now.Game;
        if (Content.Make(Template, AppConfig.Instance.mElements)?.Get<KnackSign>() is not { } sign) return;
        (sign._owner, sign.icon.Name, sign.nameLabel.Text) = (owner, row.inBattleCardPic, SkillIcon.NameOf(row));
        sign.OnLate();
        sign.FindRoom();
        sign.Node.Destroy(ShownSeconds);
    }

    /// <summary>
    /// Next to a sign with the same text, this one shows its picture only. Otherwise it moves up to the first free place, or down if there
    /// is none above.
    /// </summary>
    private void FindRoom()
    {
        var others = Node.Parent!.Below<KnackSign>().FindAll(other => other != this);
        if (others.Exists(other => Collides(other) && other.nameLabel.Text == nameLabel.Text))
        {
            nameLabel.Text = "";
            return;
        }
        var step = Storey;
        while (others.Exists(Collides))
        {
            if (Node.Position.Y + step > Ceiling) step = -Storey;
            _above += step;
            Node.Position += step * Vector3.UnitY;
        }
    }

    private bool Collides(KnackSign other) => MathF.Abs(Node.Position.Y - other.Node.Position.Y) < Storey
        && MathF.Abs(Node.Position.X - other.Node.Position.X) < (nameLabel.TextWidth + other.nameLabel.TextWidth) / 2;

    protected override void OnLate()
    {
        if (!_owner.Alive()) return;
        var head = _owner.HeadIn(Node.Parent);
        head.Y += AboveABar;
        if (_isBeside ??= !_owner.IsOwnSide && head.Y > Tall)
            (head.X, head.Y) = (head.X + BesideABar + nameLabel.TextWidth / 2, Math.Min(head.Y, Tall));
        Node.Position = new Vector3(head.X, Math.Min(head.Y, Ceiling) + _above, 0);
        // At the edge of the screen the name is shifted, so that it can be read whole.
        var edge = MathF.Max(0, Engine.Stage.Width / 2 - nameLabel.TextWidth / 2 - Margin);
        nameLabel.Node.Position = nameLabel.Node.Position with { X = Math.Clamp(head.X, -edge, edge) - head.X };
    }
}
