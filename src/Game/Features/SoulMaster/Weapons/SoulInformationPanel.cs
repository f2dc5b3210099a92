namespace Lantern.Game.Features.SoulMaster;

/// <summary>A soul weapon in full: picture, name, star, effect, seals and its two skills.</summary>
public class SoulInformationPanel : Component
{
    public const int StarsText = 11500031;

    [Bound] public Label m_StarLabel = null!, m_SoulNameLabel = null!, m_BaseAttrLabel = null!;
    [Bound] public Picture m_SoulPic = null!;

    /// <summary>The soul itself, in its light. It shows once it has been cast.</summary>
    [Bound] public Picture m_SoulRolePic = null!;

    [Bound] public List<StampItem> m_SoulStamps = [];
    [Bound] public SkillIcon m_OrdinarySkill = null!, m_AttachSkill = null!;

    private SoulVo? curSoulvo;
    private bool isFull;

    /// <param name="full">Shows it at the highest star instead of the player's.</param>
    public void SetData(SoulVo? soul, bool full)
    {
        if (soul?.soulDB is not { } row) return;
        (curSoulvo, isFull) = (soul, full);
        var (souls, star) = (WeaponSoulVo.Instance, WeaponSoulVo.Instance.ShownStar(full));
        m_StarLabel.SetText(StarsText, 0, star);
        (m_SoulNameLabel.Text, m_SoulPic.Name) = (soul.Name, row.Image01);
        (m_SoulRolePic.Name, m_SoulRolePic.Node.Parent!.Shown) = (row.Image02, soul.soulState != SoulState.Not);
        m_BaseAttrLabel.Text = DisplayLanguage.Pick("基础特性：", "") + this.GetText(row.BasicEffTxt);
        foreach (var (index, (place, opensAt)) in m_SoulStamps.Zip(souls.StampLock(soul.soulID)).Index())
        {
            place.SetData(soul.soulID * 100 + index + 1);
            place.SetLockInfo(star < opensAt, opensAt, index);
        }
        if (souls.GetStarInfo(soul.soulID, star) is not { } curStarDB) return;
        m_OrdinarySkill.Init(curStarDB.NormalAt);
        m_AttachSkill.Init(curStarDB.WeaSoSkill);
    }

    [Op] public void OnClickOrdinarySkill(int skillId) => OpenSkill(WeaponSoulSkillShow.Ordinary);
    [Op] public void OnClickAttachSkill(int skillId) => OpenSkill(WeaponSoulSkillShow.Attached);

    protected override void OnMade()
    {
        (m_OrdinarySkill.ClickReceiver, m_OrdinarySkill.ClickEvent) = (Node, nameof(OnClickOrdinarySkill));
        (m_AttachSkill.ClickReceiver, m_AttachSkill.ClickEvent) = (Node, nameof(OnClickAttachSkill));
    }

    private void OpenSkill(int type)
    {
        if (curSoulvo != null)
            UIManager.Instance.OpenPanel(UIConfig.WeaponSoulSkillShow, new SoulSkillInfo(curSoulvo.soulID, type, isFull));
    }
}
