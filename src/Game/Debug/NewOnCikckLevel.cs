namespace Lantern.Game.Debug;

/// <summary>Goes straight into a level, past the map and its line-up page.</summary>
public class NewOnCikckLevel : UIBaseView
{
    public const string Template = "NewOnCikckLevel@01";

    [Bound] public TextInput m_level = null!;

    /// <summary>Once set, the level is entered with the next frame.</summary>
    public bool isOnClick;

    [Op] public void OnEnter() => isOnClick = true;

    [Op] public override void OnClose() => CloseView();

    protected override void OnAwake() => m_UIBaseType = UIBaseType.Tips;

    protected override void OnFrame()
    {
        if (!isOnClick) return;
        isOnClick = false;
        if (ConfigManager.Instance.getLevelByDBNode(ColumnText.IntOrZero(m_level.Text)) is not { } level) return;
        LevelSelectModelVo.Instance.setCurChapterId(level.chapterId);
        LevelSelectModelVo.Instance.setCurLevelId(level.id);
        BattleConfig.EnterLevel(level.id);
        OnClose();
    }
}
