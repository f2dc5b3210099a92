namespace Lantern.Game.Features.Guild;

/// <summary>A part of the guild window, which draws itself from the store when it starts and at each of its events.</summary>
public abstract class GuildPage(params string[] updates) : UIBasePanel
{
    protected static FamilyVo Store => FamilyVo.Instance;

    protected abstract void Draw();

    protected override void RegistEvent()
    {
        foreach (var update in updates) Listen(update, _ => Draw());
    }

    protected override void OnInit() => Draw();
}
