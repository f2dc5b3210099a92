namespace Lantern.Game.Features.Home;

/// <summary>One spell on its tree: closed, ready to be learnt, or learnt.</summary>
public class SkillSprite : Component
{
    /// <summary>The marks for ready, learnt and chosen, and the sparks of learning.</summary>
    [Bound] public Node OpenSprite = null!, LightSprite = null!, ChooseSprite = null!, LevelUpAnim = null!;
    [Bound] public SkillInfoBase info = null!;

    public GodTreeSkillType type;

    /// <summary>The spell's tree is lit; the spell is learnt; it can be learnt.</summary>
    public bool isLight = true, isOpen, canOpen;

    /// <summary>No data has come yet.</summary>
    public bool isBeg = true;

    public int id => (int)type;

    public void setData(bool isOpen, bool canOpen)
    {
        if (isOpen && !this.isOpen && !isBeg)
        {
            LevelUpAnim.Shown = true;
            GameMusicSpace.Static_PlayAudioByName("Skillposition_unlock_01_001", MusicSpaceType.commonTipsAudioClip);
        }
        (isBeg, this.isOpen, this.canOpen) = (false, isOpen, canOpen);
        ShowMarks();
    }

    public void setLight(bool b)
    {
        isLight = b;
        ShowMarks();
    }

    public void setChoose(bool b) => ChooseSprite.Shown = b;

    protected override void OnMade() => info.Init(EntityManager.getInstance().getSkillTreeNodeByItemId(id)?.skillID ?? 0);

    // Otherwise the sparks would fly again whenever the page is shown.
    protected override void OnHidden() => LevelUpAnim.Shown = false;

    private void ShowMarks()
    {
        LightSprite.Shown = isLight && isOpen;
        OpenSprite.Shown = isLight && canOpen && !isOpen;
        info.textureIcon?.Gray = !LightSprite.Shown && !OpenSprite.Shown;
    }
}
