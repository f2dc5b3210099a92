namespace Lantern.Game.Features.Guild;

/// <summary>A part of the guild window, which draws itself from the store when it starts and at each of its events.</summary>
public abstract class GuildPage(params string[] updates) : UIBasePanel
{
    private readonly List<(string Name, MethodDelgate Handler)> _heard = [];

    protected static FamilyVo Store => FamilyVo.Instance;

    protected abstract void Draw();

    protected void Listen(string name, MethodDelgate handler)
    {
        _heard.Add((name, handler));
        DispatchMethod.registerEvent(name, handler);
    }

    protected override void RegistEvent()
    {
        foreach (var update in updates) Listen(update, _ => Draw());
    }

    protected override void OnInit() => Draw();

    protected override void RemoveEvent() => _heard.ForEach(heard => DispatchMethod.removeEvent(heard.Name, heard.Handler));
}
