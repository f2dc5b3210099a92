namespace Lantern.Game.Features.SoulMaster;

/// <summary>Celebrates the rank that it is opened with.</summary>
public class SoulMasterStarUpSuccessPanel : SoulMasterStarUpBasePanel
{
    [Bound] public Picture textureCharacter = null!;

    protected override void OnAwake() => m_UIBaseType = UIBaseType.SoulMasterStarUpSuccessPanel;

    protected override void OnInit()
    {
        Compare((int)_data!, isConfirm: false);
        textureCharacter.Name = SoulMasterView.RaceRow?.picture ?? "";
        Celebrate("rank_up_01_001");
    }
}
