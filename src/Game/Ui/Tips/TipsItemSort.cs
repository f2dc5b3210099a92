namespace Lantern.Game.Ui;

/// <summary>The base of item reveals and their summary: when one closes, the next that waits beside it is shown.</summary>
public class TipsItemSort : Component
{
    private static readonly string[] HeldBackWarnings = ["TipsWarning@0(Clone)", "TipsShovelPurchase@0(Clone)"];

    /// <summary>The reveals that wait beside this one.</summary>
    private List<Node> tipsItemAnimation => WidgetTools.GetChildFormList(Node.Parent)
        .FindAll(node => node != Node && node.Name.Contains("ItemAnimation") && node.Get<DisappearTips>() is not { IsClosing: true });

    public void OnSortItem()
    {
        GameMusicSpace.Static_PlayAudioByName("", MusicSpaceType.getItemQualitySoundClip);
        KesuSound.getInstance?.resumeBgMusic(1);
        if (GameData.CurrentScene == FightType.Main) DispatchMethod.dispatchEvent(AppEvents.BGM_UI, BGMType.UIBgm);
        SDKManager.StopEvaluator();

        if (tipsItemAnimation is [var next, ..])
        {
            next.Scale = Vector3.One;
            next.Shown = true;
            return;
        }

        var root = UIManager.Instance.UIRoot!;
        if (root.Find(TipsItemShow.ITEM_PATH + "(Clone)") is { } summary)
        {
            summary.Shown = true;
            summary.Get<DisappearTips>()?.UI_update();
        }
        else MyDebug.Log("没找到");
        foreach (var name in HeldBackWarnings) root.Find(name)?.Shown = true;
    }

    protected override void OnFirst() => Node.Get<DisappearTips>()?.onCallBack = OnSortItem;
}
