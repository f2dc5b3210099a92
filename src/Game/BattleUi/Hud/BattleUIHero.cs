namespace Lantern.Game.BattleUi;

/// <summary>A partner's head in the HUD's strip, with its life.</summary>
public class BattleUIHero : ChatHeroItem
{
    [Bound] public Slider m_progressBar = null!;
    [Bound] public Node m_dieObj = null!;

    /// <summary>A fallen unit takes no taps until it returns.</summary>
    public void SetBlood(float share)
    {
        m_progressBar.Value = share;
        m_dieObj.Shown = Face.Gray = share <= 0;
        Node.Get<Box>()!.Enabled = share > 0;
    }
}

/// <summary>A soldier's head, which is framed like goods.</summary>
public class BattleUINPC : BattleUIHero
{
    public override void Init(MonsterDBNode unit)
    {
        base.Init(unit);
        SetQualityBorder(unit);
    }

    public void SetQualityBorder(MonsterDBNode unit) => frame!.Name = $"item{unit.quality - 1}";
}
