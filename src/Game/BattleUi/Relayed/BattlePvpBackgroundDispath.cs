namespace Lantern.Game.BattleUi;

/// <summary>Changes the background of a relayed fight, a while after it is made, to its own picture for that kind of fight.</summary>
public class BattlePvpBackgroundDispath : Component
{
    public Image? m_texture_PVP, m_texture_Guild, m_texture_Expedition;

    /// <summary>The chosen picture; the template's own serves other kinds of fight.</summary>
    public Image? m_texture;

    public float DelayTime;

    protected override void OnMade()
    {
        m_texture = GameData.CurrentScene switch
        {
            FightType.PVP => m_texture_PVP,
            FightType.Guild => m_texture_Guild,
            FightType.Expedition => m_texture_Expedition,
            _ => m_texture,
        };
        if (m_texture == null) return;
        Later(() => DispatchMethod.dispatchEvent(BattlePvpBackgroundRegister.ChangeBackground, m_texture), DelayTime);
    }
}
