using System.Reflection;

namespace Lantern.Game.Debug;

/// <summary>The bench's page of odds and ends: parts of the game that no other screen uses.</summary>
public class WidgetOdds : Component
{
    private const int Qualities = 5, CaptainLevel = 10, Way = 50;

    private static readonly FieldInfo[] Names = typeof(GameConstStr).GetFields();

    [Bound] public Label m_gift = null!, m_name = null!, m_answer = null!;
    [Bound] public Node m_walker = null!, m_scenery = null!, m_copy = null!;

    private int _captains, _names;

    /// <summary>What the next better captain adds to the team's attack.</summary>
    [Op]
    public void OnCaptain()
    {
        var quality = _captains++ % Qualities + 1;
        m_gift.Text = $"{DisplayLanguage.Pick("品质", "Quality ")}{quality} · +{new CaptainAddition().GetInfo(1, quality, CaptainLevel)}";
    }

    [Op]
    public void OnName()
    {
        var name = Names[_names++ % Names.Length];
        m_name.Text = $"{name.Name}\n{name.GetRawConstantValue()}";
    }

    /// <summary>Sends both of the older requests for a role. An account that has one gets no other.</summary>
    [Op]
    public void OnRole(Node form)
    {
        form.Get<CreatRoleUI>()!.OnCreate();
        DispatchMethod.dispatchEvent(LoginEvents.C_CreatePlayer, RoleManager.Instance.GetMyId32());
        m_answer.Text = DisplayLanguage.Pick("已发出两份旧请求", "Two older requests sent");
    }

    [Op]
    public void OnWalk(string way) => m_walker.MoveTo(way switch
    {
        CommonParam.HORIZONTAL_LEFT => new Vector3(-Way, 0, 0),
        CommonParam.HORIZONTAL_RIGHT => new Vector3(Way, 0, 0),
        CommonParam.VERTICAL_UP => new Vector3(0, Way / 2, 0),
        CommonParam.VERTICAL_DOWN => new Vector3(0, -Way / 2, 0),
        _ => Vector3.Zero,
    }, 0.3f);

    /// <summary>Lays a flat copy over each piece of the scenery, covered with the picture that the piece names.</summary>
    [Op]
    public void OnCover()
    {
        foreach (var old in m_copy.Children) old.Destroy();
        foreach (var piece in m_scenery.Below<BackgroundNode>()) piece.CoverIn(m_copy);
    }

    protected override void OnFirst()
    {
        OnCaptain();
        OnName();
    }
}
