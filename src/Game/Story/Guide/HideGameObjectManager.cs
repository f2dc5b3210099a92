namespace Lantern.Game.Story;

/// <summary>The switches that show and hide parts of screens. The name of each is the name of its event.</summary>
public enum HideEvent
{
    HideEnent_default, HideEnent_canPut, HideEnent_FeverRed, HideEnent_Level, HideEnent_HuoBa,
    官方视频高亮, 玩家视频高亮, 我要上传高亮, 新手高亮, 高手高亮,
    探索雇佣兵高亮, 探索英雄高亮, 地图高亮, 地下城商城高亮, 探索道具高亮, 探索整备界面高亮, 探索中高亮, 地图红点高亮,
    打开翻页对白音效, 故事高亮, 经典高亮, 普通高亮, 中级高亮,
}

/// <summary>Shows one list of nodes and hides another when its switch comes on, and the reverse when it goes off.</summary>
public class HideGameObjectManager : UIBasePanel
{
    public HideEvent m_Event;
    public List<Node> m_List = [], m_ListInversion = [];

    public static void dispatchEvent(HideEvent hideEvent, bool isHide) => DispatchMethod.dispatchEvent(hideEvent.ToString(), isHide);

    public void OnHide(object? value)
    {
        foreach (var node in m_List.Where(node => node.Alive())) node.Shown = value is true;
        foreach (var node in m_ListInversion.Where(node => node.Alive())) node.Shown = value is not true;
    }

    protected override void RegistEvent()
    {
        if (m_Event != HideEvent.HideEnent_default) Listen(m_Event.ToString(), OnHide);
    }
}
