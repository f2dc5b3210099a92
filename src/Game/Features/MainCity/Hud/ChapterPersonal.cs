/*
 * Polls level and experience in each frame but redraws only when one of the three numbers differs
 * from the last drawn. Name and portrait are refreshed then too, and also by the Updata event,
 * since they can change while the numbers stay the same.
 */
namespace Lantern.Game.Features.MainCity;

/// <summary>The player's portrait, name, level and experience.</summary>
public class ChapterPersonal : Component
{
    /// <summary>The event of a new name or portrait.</summary>
    public const string Updata = "ChapterPersonalUpdata";

    [Bound] public Picture m_Head = null!;
    [Bound] public Label m_LabelName = null!, m_LabelLv = null!, m_sliderlabel = null!;
    [Bound] public Slider m_slider = null!;

    /// <summary>
    /// Null before the first frame, so that frame is sure to draw.
    /// </summary>
    private (int Level, int Has, int Needs)? _shown;

    [Op] public void OnProfile() => DispatchMethod.dispatchEvent(SocialEvents.PersonalShow_MODEL_ADD);

    protected override void OnFirst() => DispatchMethod.registerEvent(Updata, OnUpdata);

    private void OnUpdata(object? _) =>
        (m_Head.Name, m_LabelName.Text) = (PersonalShowVo.Instance.Info.Portrait, RoleManager.Instance.GetName());

    protected override void OnFrame()
    {
        var player = RoleManager.Instance;
        var now = (Level: player.GetLevel(), Has: player.GetAttrValue("PLAYER_EXP"), Needs: player.GetAttrValue("PLAYER_MAX_EXP"));
        if (now == _shown) return;
        _shown = now;
        OnUpdata(null);
        m_LabelLv.Text = $"Lv {now.Level}";
        // Without a LevelUpExp the bar is full. Otherwise 50 of 200 gives 0.25, shown as 25%; a
        // need of 0 counts as 1.
        m_slider.Value = SoulMasterVo.Instance.LevelUpExp == null ? 1 : (float)now.Has / Math.Max(now.Needs, 1);
        m_sliderlabel.Text = $"{(int)(100 * m_slider.Value)}%";
    }
}
