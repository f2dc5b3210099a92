namespace Lantern.Game.Battle.Units;

/// <summary>A building that cracks at half its life and falls at none.</summary>
public class StopWallToRole : MyStageComponent
{
    [Bound] public Node? Perfect, Destroyed;

    public bool IsLittleDestroy;

    /// <summary>Called when the building falls.</summary>
    [Op] public void Collapse() => Node.Get<CampGear>()?.Startle();

    protected override void OnMade() => Destroyed?.Shown = false;

    protected override void OnFrame()
    {
        if (foeControl?.foeData?.attribute_FoeData is not { foeAttribute.Hp: var life } attributes) return;
        if (life == 0)
        {
            foeControl.EnemyDeath();
        }
        else if (!IsLittleDestroy && life < (int)(attributes.maxLife / 2))
        {
            IsLittleDestroy = true;
            Perfect?.Shown = false;
            Destroyed?.Shown = true;
        }
    }
}
