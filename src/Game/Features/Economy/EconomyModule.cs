namespace Lantern.Game.Features.Economy;

/// <summary>The base of the economy's modules: their handlers are one group, and they open and close their screens by id.</summary>
public abstract class EconomyModule : ModuleBase
{
    /// <summary>Hears a reply that is a list of values.</summary>
    protected void OnReply(string name, Action<LoginReply> handler) => Listen(name, values => handler(new LoginReply(values)));

    /// <summary>Sends a request on to the server, with the number or the numbers that it is raised with.</summary>
    protected void Forward(string request) => Listen(request, arguments => CommonFunction.SendMessage(request, request, arguments));

    protected void OpenAndClose(string template, string open, string close)
    {
        Listen(open, _ => UIManager.Instance.OpenPanel(template));
        Listen(close, _ => UIManager.Instance.ClosePanel(template));
    }
}
