namespace Lantern.Game.Features.Campaign;

// From the fight button into the level.
public partial class LevelDetailPage
{
    private const int RoomLeftText = 30011, TooManyText = 170037;

    /// <summary>
    /// The partners on call when the player last chose to fight with a free place. The question comes again when they have changed.
    /// </summary>
    [Lasts(One.Login)] private static string? _leftBehind;

    [Op]
    public void onClickFight()
    {
        var bench = string.Join(',', SoulMasterVo.Instance.OnCall);
        if (HasRoomLeft() && !GuideVo.Instance(0).IsUseGuide && bench != _leftBehind)
        {
            Tips.CreateTipsBox(() =>
            {
                _leftBehind = bench;
                OnConform();
            }, this.GetText(RoomLeftText));
        }
        else
        {
            OnConform();
        }
    }

    /// <summary>The last step. What came in between may have taken a while, so the checks run once more.</summary>
    public void OnConform3()
    {
        if (!Node.Alive() || IsLacking()) return;
        DataEyeInfo.Current.Count(DataEyeReasonType.关卡挑战, TriggerType.PVE挑战次数);
        GameSystem.getInstance()?.AddGoldChangeReason("进入关卡");
        GameData.fightType = FightType.PVE;
        OnClose();
        OnEnterBattle();
    }

    private void OnEnterBattle()
    {
        CombatStatisticsVo.Instance.ClearCombatStatisticData();
        BattleConfig.EnterLevel(curLevelNode.id);
        StaticGuideDestory.Static_OnClick();
    }

    private void OnConform()
    {
        if (IsLacking()) return;
        TurningView.Tell(curLevelNode.id, DiaryDBNodeType.start, () => QuestionAnsweringPanel.AskBefore(curLevelNode.id, OnConform3));
    }

    private bool HasRoomLeft() => !IsArmyLent && BattleConfig.HasFreePlace(curLevelNode);

    private bool IsLacking() => LackEnergy() || LackCount() || LackTeamLimit();

    private bool LackEnergy()
    {
        if (RoleManager.Instance.GetPower() >= curLevelNode.cost) return false;
        (BattleQueueVo.Instance.ResetPowerPathType, BattleQueueVo.Instance.EnterCurentLevelEnerger) =
            (OpenEnergShopType.SelectLevelPanel, curLevelNode.cost);
        UIManager.Instance.OpenPanel(ResetPowerView.resetPowerView);
        return true;
    }

    private bool LackCount()
    {
        if (Record.FightsLeft > 0) return false;
        onClickReset();
        return true;
    }

    private static void onClickReset() => UIManager.Instance.OpenPanel(ResetFightView.resetFightView);

    private bool LackTeamLimit()
    {
        if (!BattleConfig.IsTooMany(curLevelNode)) return false;
        Tips.CreateTipsText(this.GetText(TooManyText));
        onClickChangeBattleArray();             // the page on which the player can take some out
        return true;
    }
}
