/*
 * Raises the typed code as Backstage_CS_Exchange, which PersonalShowModule sends on. Only result
 * code 0 comes back as Successful and triggers Btn_Cancel; after other codes the typed text stays
 * in the input.
 */
namespace Lantern.Game.Features.Social;

/// <summary>Redeems a gift code.</summary>
public class personalGift : PersonalBase
{
    public const string Successful = "SuccessfulSuccessful";

    private const int NoCodeText = 11521103;

    [Bound] public TextInput m_input = null!;

    [Op]
    public void Btn_Sure()
    {
        if (m_input.Text == "") this.CreateTipsText(NoCodeText);
        else DispatchMethod.dispatchEvent(SocialEvents.Backstage_CS_Exchange, m_input.Text);
    }

    protected override void RegistEvent() => Listen(Successful, _ => OnSuccessful());

    protected override void OnShown() => m_input.Text = "";

    private void OnSuccessful() => Btn_Cancel();
}
