namespace Lantern.Game.BattleUi;

/// <summary>The ultimate's gauge above the console. Until it is full it says what fills it.</summary>
public class UltimateGauge : Component
{
    private const float SharePerSecond = 1.5f;

    [Bound] public Picture m_dazhaoProgress = null!;
    [Bound] public Label caption = null!, hint = null!;
    [Bound] public Node full = null!;

    /// <summary>Flares up and rings when the drums have filled the gauge.</summary>
    [Bound] public Node filled = null!;

    private static readonly Color Light = Color.Parse("FFFDF2"), Dark = Color.Parse("3A1526");

    private (int Percent, bool HasDrummed, bool OneButton) _told = (-1, false, false);

    private static bool FacesAGreatFoe => GameData.fightType == FightType.PVE
        && BattleViewUtility.GetCurrentLevelDBNode()?.levelType is (int)LevelDBNode.LevelType.caption or (int)LevelDBNode.LevelType.boss;

    private static bool HasDrummed => GameData.pianoController?.mInputDataCount.MCorrectCount > 0;

    protected override void OnFrame()
    {
        Node.Alpha = BattleUISkillCombo.KnowsUltimate && GameData.pianoController is not { mBGameOver: true } ? 1 : 0;
        var share = PianoInputController._dazhaoValeu;
        var step = SharePerSecond * Now.RealStep;
        m_dazhaoProgress.Amount = Math.Clamp(share, m_dazhaoProgress.Amount - step, m_dazhaoProgress.Amount + step);
        var isFull = PianoInputController._IsdazhaoEnable;
        if (!isFull) filled.Shown = false;
        else if (!full.Shown && HasDrummed)
        {
            filled.Shown = true;
            FirstTimes.OnUltimateFilled();
        }
        full.Shown = isFull;
        var (percent, hasDrummed) = ((int)(share * 100), HasDrummed);
        if (_told == (percent, hasDrummed, PianoInputVo.OneButton)) return;
        _told = (percent, hasDrummed, PianoInputVo.OneButton);
        caption.Text = $"{DisplayLanguage.Pick("必杀", "Ultimate")} {percent}%";
        hint.Text = FacesAGreatFoe && !hasDrummed ? percent < 100
                ? DisplayLanguage.Pick("强敌当前，开场至少有一半", "At least half full against a great foe")
                : DisplayLanguage.Pick("强敌当前，一上场就是满的", "A great foe, and it's full already")
            : percent < 100 ? DisplayLanguage.Pick("鼓敲得好，它就涨", "Drum well to fill it")
            : PianoInputVo.OneButton ? DisplayLanguage.Pick("满了！踩着拍子按 U", "Full! Press U on the beat")
            : DisplayLanguage.Pick("满了！敲 J F J J", "Full! Drum J F J J");
        // Once the light lies behind the whole text, dark letters are easier to read.
        (hint.Color, hint.Outline) = percent < 70 ? (Light, Outline.Outline) : (Dark, Outline.None);
    }
}
