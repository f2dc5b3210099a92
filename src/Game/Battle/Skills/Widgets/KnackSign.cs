namespace Lantern.Game.Battle.Skills;

/// <summary>Shows for a moment, over a unit, the skill that it has just used by itself.</summary>
public class KnackSign : Component
{
    private const string Template = "KnackSign@01";
    private const float ShownSeconds = 1.5f, RestSeconds = 5, ExplainedSeconds = 12;

    /// <summary>A unit's life bar lies between its head and the sign.</summary>
    private const float AboveABar = 34;

    [Bound] public Picture icon = null!;
    [Bound] public Label nameLabel = null!;
    [Bound] public Floating place = null!;

    private Role? _owner;

    /// <summary>
    /// Shows the skill's sign over its caster, unless that was shown a moment ago, or the player is asked for a command. In the city the
    /// level's name hangs there.
    /// </summary>
    public static void Show(MySkillBase skill)
    {
        if (!Prompter.IsAsking) Raise(skill);
    }

    /// <summary>
    /// Shows the sign at any time, and says in the strip over the stage what the skill does: for what would otherwise puzzle the player.
    /// </summary>
    public static void Explain(MySkillBase skill)
    {
        Raise(skill);
        if (GameData.mainScene || skill.mSkillDBNode is not { } row) return;
        var note = new Node("explanation", AppConfig.Instance.mElements).Add<StageNote>();
        (note.text, note.times) = (SkillIcon.NameOf(row) + DisplayLanguage.Pick("：", ": ") + SkillIcon.DescriptionOf(row), 1);
        note.Node.Destroy(ExplainedSeconds);
    }

    private static void Raise(MySkillBase skill)
    {
        if (GameData.mainScene) return;
        if (skill is not { Caster: { } owner, mSkillDBNode: { } row } || Now.Game < skill.signedAt + RestSeconds) return;
        skill.signedAt = Now.Game;
        if (Content.Make(Template, AppConfig.Instance.mElements)?.Get<KnackSign>() is not { } sign) return;
        sign.icon.Name = row.inBattleCardPic;
        // Where several units do the same, one name is enough.
        var name = SkillIcon.NameOf(row);
        if (!sign.Node.Parent!.Below<KnackSign>().Exists(other => other.nameLabel.Text == name)) sign.nameLabel.Text = name;
        sign.place.room.Width = Math.Max(sign.icon.Width, sign.nameLabel.TextWidth);
        sign._owner = owner;
        sign.Follow();
        sign.Node.Destroy(ShownSeconds);
    }

    protected override void OnLate() => Follow();

    private void Follow()
    {
        if (_owner.Alive()) Node.Position = place.Near(_owner.HeadIn(Node.Parent) with { Z = 0 } + AboveABar * Vector3.UnitY);
    }
}
