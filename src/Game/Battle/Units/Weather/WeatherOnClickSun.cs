namespace Lantern.Game.Battle.Units;

/// <summary>A weather that answers a call with its skill.</summary>
public class WeatherOnClickSun : WeatherOnClick
{
    public const int Sun = -2, Rain = -3, Snow = -4;

    private const float SunGlow = 0.2f;
    private const int Lamps = 3;

    /// <summary>How long most of what a weather gives lasts.</summary>
    private const float GiftSeconds = 10;

    /// <summary>Lies over the stage, and shows while the sun answers.</summary>
    [Bound] public Node? brightness;

    /// <summary>The level has a star for winning without this weather.</summary>
    public bool SpoilsAStar => GameData.fightType == FightType.PVE && TeamID is >= Snow and <= Sun
        && LevelSelectModelVo.Instance.GetCurrentLevelDBNode()?.ResolveStar()
            .ContainsKey((int)LevelStarConditionType.Conditions28 + Sun - TeamID) == true;

    [Op]
    public override void OnFinish(Node tapped)
    {
        // A rival's weather has slept here until now.
        ChangeWeather.TreesOf(Node).ForEach(static tree => tree.Var<int>(TreeVariables.PowerPoint)?.Value = Lamps);
        base.OnFinish(tapped);
        SetStarTask();
        Raise(UnitsEvents.WeatherOnCilckDisable, UnitsEvents.WeatherOnCilckPlayEffect, UnitsEvents.WeatherOnCilckShopButtonEffect);
        Later(ResetEnable, AnswerSeconds);

        var role = Node.Get<Role>();
        if (!Combat.IsRelayed || role?.IsOwnOrRobot() == true) Give();
        // In a faster level a call takes more of the fight's time, so the weather gives as many times as much.
        for (var times = 1; times < (int)FightTime.Speed && !Combat.IsRelayed; times++) Later(GiveAgain, times * GiftSeconds);
        foeControl?.foeState = PVERoleState.Action;
        role?.setRoleState(RoleState.Action);
        if (TeamID == Rain) ScreenElements.getInstance?.Darken(AnswerSeconds);
        brightness?.Change(0, MathF.PI, AnswerSeconds, phase => brightness.Alpha = SunGlow * MathF.Sin(phase));
    }

    /// <summary>Spoils the stars that ask for a battle without this weather.</summary>
    public void SetStarTask()
    {
        var level = PVEObjectsManager.Instance;
        level.IsSunTask |= TeamID == Sun;
        level.IsRainTask |= TeamID == Rain;
        level.IsSnowTask |= TeamID == Snow;
    }

    public void ResetEnable()
    {
        Raise(UnitsEvents.WeatherOnCilckEnable, UnitsEvents.WeatherOnCilckShopEffect, UnitsEvents.WeatherOnCilckPlayButtonEffect);
        foeControl?.foeState = PVERoleState.Alive;
        Node.Get<Role>()?.setRoleState(RoleState.Idle);
    }

    protected override void OnClickByTheWay() => BattleUISkillCombo.Call(BattleUISkillCombo.Weather);

    private void Give() => FoeControl.HandOutBuffs(foeControl?.mGetSkill((int)SkillEnum.SkillType.WeatherSkill, 0, only: true));

    private void GiveAgain()
    {
        if (!PVEManager.Instance.isPveGameOver) Give();
    }

    private static void Raise(params ReadOnlySpan<string> events)
    {
        foreach (var name in events) DispatchMethod.dispatchEvent(name);
    }
}
