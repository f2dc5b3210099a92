/*
 * Fills the bubble once from SoulMasterVo when it opens; it does not listen for later changes.
 */
namespace Lantern.Game.Features.SoulMaster;

/// <summary>A bubble with level and experience, under the world position that it is opened with.</summary>
public class SoulMasterLevelTipsPanel : UIBaseView
{
    private const int LevelText = 11000077, ExpText = 11000078, TopLevelText = 11000079, MissingText = 11000080;
    private const float Drop = 82;

    [Bound] public Node nodeContent = null!;
    [Bound] public Label labelLevel = null!, labelCurExp = null!, labelLevelUpExp = null!;

    [Op] public void OnClick() => Node.Destroy();

    protected override void OnAwake() => m_UIBaseType = UIBaseType.SoulMasterLevelTipsPanel;

    protected override void OnInit()
    {
        var master = SoulMasterVo.Instance;
        // Data that is no Vector3 puts the bubble at the world's origin. The drop of 82 is then
        // taken off the local position, so it must follow this line.
        nodeContent.WorldPosition = _data as Vector3? ?? default;
        nodeContent.Position -= new Vector3(0, Drop, 0);
        labelLevel.SetText(LevelText, 0, master.level);
        labelCurExp.SetText(ExpText, 0, CommonFunction.ChangeNumber(master.exp));
        // With 200 needed and 50 gained, 150 are shown as missing; a null LevelUpExp means the top
        // level.
        labelLevelUpExp.Text = master.LevelUpExp is { } needed
            ? this.GetText(MissingText, 0, CommonFunction.ChangeNumber(needed - master.exp)) : this.GetText(TopLevelText);
    }
}
