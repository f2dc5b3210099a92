namespace Lantern.Game.App;

/// <summary>Offers the login page when a loading page has stayed too long: something has failed, and only the log says what.</summary>
public class LoadingExit : Component
{
    private const float Patience = 20;

    [Bound] public Node m_offer = null!;

    protected override void OnMade() => Run(Offer());

    [Op]
    public void OnLeave()
    {
        LoginServerManager.isNetBreakLogin = false;
        DispatchMethod.dispatchEvent(LoginServModule.BrokenNetwork);
    }

    private IEnumerator<Rest> Offer()
    {
        yield return Rest.Real(Patience);
        m_offer.Shown = true;
    }
}
