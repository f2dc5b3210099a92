namespace Lantern.Game.BattleUi;

/// <summary>The banner of a fight that nobody has won.</summary>
public class BattleDrawPage : Component
{
    [Bound] public Picture m_flagTexture = null!, m_titleLine = null!;

    protected override void OnMade() =>
        (m_flagTexture.Name, m_titleLine.Name) = ("battleResult_defeat_flag", "battleResult_defeat_title_line");
}
