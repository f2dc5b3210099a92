namespace Lantern.Game.BattleUi;

/// <summary>The ultimate's gauge above the console. Until it is full it says what fills it.</summary>
public class UltimateGauge : Component
{
    private const float SharePerSecond = 1.5f;

    [Bound] public Picture m_dazhaoProgress = null!;
    [Bound] public Label caption = null!, hint = null!;
    [Bound] public Node full = null!;

    private static readonly Color Light = Color.Parse("FFFDF2"), Dark = Color.Parse("3A1526");

    private int _percent = -1;

    private static bool FacesAGreatFoe => GameData.fightType == FightType.PVE
        && BattleViewUtility.GetCurrentLevelDBNode()?.levelType is (int)LevelDBNode.LevelType.caption or (int)LevelDBNode.LevelType.boss;

    protected override void OnFrame()
    {
        Node.Alpha = BattleUISkillCombo.KnowsUltimate ? 1 : 0;
        var share = PianoInputController._dazhaoValeu;
        var step = SharePerSecond * Now.RealStep;
        m_dazhaoProgress.Amount = Math.Clamp(share, m_dazhaoProgress.Amount - step, m_dazhaoProgress.Amount + step);
        full.Shown = PianoInputController._IsdazhaoEnable;
        if (_percent == (int)(share * 100)) return;
        _percent = (int)(share * 100);
        caption.Text = $"{DisplayLanguage.Pick("必杀", "Ultimate")} {_percent}%";
        hint.Text = _percent == 100 ? FacesAGreatFoe ? DisplayLanguage.Pick("强敌当前，一上场就是满的", "Starts full against a great foe") : ""
            : GameData.fightType == FightType.PVE ? DisplayLanguage.Pick("每赢一场，涨四分之一", "Each win fills a quarter")
            : DisplayLanguage.Pick("敲准口令就涨", "Good commands fill it");
        // Once the light lies behind the whole text, dark letters are easier to read.
        (hint.Color, hint.Outline) = _percent < 70 ? (Light, Outline.Outline) : (Dark, Outline.None);
    }
}
