namespace Lantern.Game.Features.MainCity;

/// <summary>The player's portrait, name, level and experience.</summary>
public class ChapterPersonal : Component
{
    [Bound] public Picture head = null!;
    [Bound] public Label playerName = null!, level = null!, share = null!;
    [Bound] public Slider experience = null!;

    private (int Level, int Has, int Needs)? _shown;

    [Op] public void OnProfile() => DispatchMethod.dispatchEvent(SocialEvents.PersonalShow_MODEL_ADD);

    protected override void OnFrame()
    {
        var player = RoleManager.Instance;
        var now = (Level: player.GetLevel(), Has: player.GetAttrValue("PLAYER_EXP"), Needs: player.GetAttrValue("PLAYER_MAX_EXP"));
        (head.Name, playerName.Text) = (PersonalShowVo.Instance.Info.Portrait, player.GetName());
        if (now == _shown) return;
        _shown = now;
        level.Text = $"Lv {now.Level}";
        experience.Value = (float)now.Has / Math.Max(now.Needs, 1);
        share.Text = $"{(int)(100 * experience.Value)}%";
    }
}
