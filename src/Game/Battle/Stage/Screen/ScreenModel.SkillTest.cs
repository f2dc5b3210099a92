using System.Globalization;
using System.Xml.Linq;

namespace Lantern.Game.Battle.Stage;

// The skill-test mode: a stage without server and HUD, whose actors are listed in the text "Role".
public partial class ScreenModel
{
    private const string TestLineUp = "Role";

    /// <summary>One element for each actor, in it one for each property of <see cref="RoleVo"/> that is set.</summary>
    private static List<RoleVo> ReadTestLineUp() => Content.Text(TestLineUp) is { } text
        ? [.. XDocument.Parse(text).Root!.Elements().Select(ReadActor)]
        : [];

    private static RoleVo ReadActor(XElement actor)
    {
        var vo = new RoleVo();
        foreach (var value in actor.Elements())
        {
            if (typeof(RoleVo).GetProperty(value.Name.LocalName) is { CanWrite: true } property)
                property.SetValue(vo, Convert.ChangeType(value.Value, property.PropertyType, CultureInfo.InvariantCulture));
            else MyDebug.LogError($"An actor of the test line-up has no property {value.Name}.");
        }
        vo.isPlayer = vo.isLeader == 1;
        return vo;
    }

    private void createRoleVo()
    {
        if (GameData.test) _createRole(ReadTestLineUp());
        else unLoack();
    }

    private void move(object? _)
    {
        if (GameData.test) ScreenElements.getInstance?.mMoveEvent = true;
    }

    private void attack(object? _)
    {
        if (GameData.test) ScreenElements.getInstance?.mAttackEvent = true;
    }
}
