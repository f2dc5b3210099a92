namespace Lantern.Game.BattleUi;

/// <summary>Shows the level behind a monster on the map. Its data is that monster's <see cref="Role"/>.</summary>
public class BattlePopUI : UIBaseView
{
    [Bound] public Label tatle = null!;
    [Bound] public Grid enemys = null!, dropTable = null!, buffGrid = null!;

    private LevelDBNode? _dbnode;
    private int _buffCount;

    [Op] public override void OnClose() => UIManager.Instance.ClosePanel(UIConfig.BattleUI03);

    [Op] public void OnClick() => OnClose();

    /// <summary>Opens the player's own page instead.</summary>
    [Op]
    public void OnPersonal()
    {
        DispatchMethod.dispatchEvent(SocialEvents.PersonalShow_MODEL_ADD);
        OnClose();
    }

    [Op] public void OpenBattlePreUI01() => UIManager.Instance.OpenPanel(UIConfig.BattlePreUI01, _dbnode);

    protected override void OnAwake() => m_UIBaseType = UIBaseType.BatlleLevelPop;

    protected override void OnInit()
    {
        _dbnode = (_data as Role)?.mEntity is { } monster ? ConfigManager.Instance.getLevelByDBNode(monster.LevelId) : null;
        if (_dbnode == null)
        {
            MyDebug.LogError("关卡弹窗，没有传输Role");
            OnClose();
            return;
        }
        LevelTexts.ShowTitle(tatle, _dbnode);
        LineUpCard.RefreshMonster(enemys, _dbnode);
        LevelDrops.Show(dropTable, _dbnode);
        ShowBuffs((Role)_data!);
    }

    private void ShowBuffs(Role enemyRole)
    {
        foreach (var (buff, stacks) in BattleViewUtility.GetBuffs(enemyRole.foeControl, ref _buffCount, careIcon: false) ?? [])
        {
            // A buff for a passing mood has no icon, and would be only a number.
            if (MonsterBuffItem.IconOf(buff.bufferData?.SubType ?? 0) is not { Length: > 0 } icon) continue;
            var share = CommonTool.getFloatByString(buff.effectList.FirstOrDefault()?.paraList.Split(',')[^1] ?? "0");
            GoodsLook.Make<LevelDetailBuffItem>(UIConfig.LevelDetailBuffItem, buffGrid.Node)
                .SetBuffItem(icon, stacks, $"{(int)((decimal)share * 100)}%");
        }
        buffGrid.LayOut();
    }
}
