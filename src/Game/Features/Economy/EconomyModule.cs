namespace Lantern.Game.Features.Economy;

/// <summary>What modules had before <see cref="ModuleBase"/> took it over.</summary>
public abstract class EconomyModule : ModuleBase
{
    protected void OnReply(string name, Action<LoginReply> handler) => Listen(name, values => handler(new LoginReply(values)));

    protected void OpenAndClose(string template, string open, string close) => Screen(template, open, close);
}
