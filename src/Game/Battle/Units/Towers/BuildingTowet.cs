/*
 * Shows one of a tower's looks at a time, chosen by a stage that starts at 0 and is moved on by
 * two events. The left and right towers differ only in the event names they pass in.
 */
namespace Lantern.Game.Battle.Units;

/// <summary>Shows how much is left of a tower; each stage of damage comes once.</summary>
public abstract class BuildingTowet(string damagedEvent, string fallenEvent) : UIBasePanel
{
    /// <summary>Whole, damaged, in ruins.</summary>
    [Bound] public List<Node> m_toggle = [];

    private int _stage;

    /// <summary>
    /// Taking the larger stage keeps a late damage event from undoing ruins: at stage 2 it stays 2.
    /// </summary>
    public void Onborken(object? _) => ShowStage(Math.Max(_stage, 1));

    public void Onborken2(object? _) => ShowStage(2);

    protected override void OnInit() => ShowStage(0);

    protected override void RegistEvent()
    {
        Listen(damagedEvent, Onborken);
        Listen(fallenEvent, Onborken2);
    }

    private void ShowStage(int stage)
    {
        // A stage without a look of its own leaves the present look and stage unchanged.
        if (stage >= m_toggle.Count) return;
        _stage = stage;
        foreach (var (place, look) in m_toggle.Index()) look.Shown = place == stage;
    }
}

public class BuildingTowetLeft() : BuildingTowet(UnitsEvents.BuildingTowetLeftborken, ActorsEvents.BuildingTowetLeftborken2);

public class BuildingTowetRight() : BuildingTowet(UnitsEvents.BuildingTowetRightborken, ActorsEvents.BuildingTowetRighttborken2);
