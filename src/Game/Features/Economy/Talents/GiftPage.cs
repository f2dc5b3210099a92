namespace Lantern.Game.Features.Economy;

/// <summary>
/// A page about the chosen talent. There is one for each state: locked, being learnt, at its last level, or ready for the next.
/// </summary>
public abstract class GiftPage : Component
{
    private const int SpendText = 110004;

    [Bound] public Picture m_icon = null!;
    [Bound] public Label m_name = null!, m_des = null!;

    protected TalentTable Talent { get; private set; } = null!;

    public virtual void Init(TalentTable talent)
    {
        Talent = talent;
        (m_icon.Name, m_name.Text, m_des.Text) = (talent.Row.iconId, $"{talent.Row.name} {talent.Lv}", talent.Des);
    }

    protected void Ask(PriceType money, int price, int word, string request)
    {
        if (!Till.Covers(money, price)) return;
        var address = Talent.Address;
        Tips.CreateTipsBox(() => DispatchMethod.dispatchEvent(request, address),
            this.GetText(SpendText, 0, $"[b]{price}[/b] {this.GetText(word)}"));
    }
}

/// <summary>A talent at its last level.</summary>
public class GiftMax : GiftPage;
