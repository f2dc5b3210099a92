namespace Lantern.Game.BattleUi;

/// <summary>The banner of a won level. When it goes, the battle's paused sounds may play again.</summary>
public class BattlePvePage : Component
{
    protected override void OnHidden() => KesuSound.getInstance?.resumeAll();
}
