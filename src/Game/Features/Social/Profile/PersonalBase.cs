namespace Lantern.Game.Features.Social;

/// <summary>A small page that lies over the profile window.</summary>
public class PersonalBase : UIBasePanel
{
    [Op] public void Btn_Cancel() => Node.Shown = false;
}
