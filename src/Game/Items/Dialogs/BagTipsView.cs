namespace Lantern.Game.Items;

/// <summary>Shows one item by itself, read out and described in either language, with what can be done with it.</summary>
public class BagTipsView : UIBaseView
{
    public const string DESTROY = "BagTipsViewDestroy", bagTipsView = "BagTipsView@01";

    private const int BagStep = 2008, BagEndStep = 2018;

    [Bound] public BagTipsPanel m_EquipTipsPanel = null!, m_ConsumeTipsPanel = null!;

    /// <summary>The knob of the language switch.</summary>
    [Bound] public Node? Itembg;

    [Bound] public Node m_voice = null!;

    public GoodsVO? m_Info;

    private BagTipsPanel HalfInUse => m_Info?.goodsType == GoodsType.Equip ? m_EquipTipsPanel : m_ConsumeTipsPanel;

    /// <summary>The word that is spoken for an item in the chosen language; null if there is no recording.</summary>
    public static string? VoiceOf(GoodsVO? goods) =>
        (TipLanguage.DescribesInChinese ? goods?.m_ItemDBNode?.audioID : goods?.m_ItemDBNode?.audioENID) is { } voice
            && GameMusicSpace.HasVoice(voice) ? voice : null;

    public static void PlayVoice(GoodsVO? goods)
    {
        if (VoiceOf(goods) is { } voice) GameMusicSpace.Static_PlayAudioByName(voice, MusicSpaceType.itemAudioClip);
    }

    public static void StopVoice() => GameMusicSpace.Static_StopAudioByType(MusicSpaceType.itemAudioClip);

    public override void SetData(object? data) => Init(data as GoodsVO);

    public void Init(GoodsVO? info)
    {
        m_Info = info;
        foreach (var half in new[] { m_EquipTipsPanel, m_ConsumeTipsPanel }) half.Node.Shown = info != null && half == HalfInUse;
        if (info != null) HalfInUse.SetData(info);
        Itembg?.Position = TipLanguage.KnobPlace(TipLanguage.DescribesInChinese);
        m_voice.Shown = VoiceOf(info) != null;
        if (GuideVo.Instance(0).curGuideNode is { id: not (BagStep or BagEndStep) }) PlayVoice(info);
    }

    [Op]
    public void onChangeZhCn()
    {
        var chinese = TipLanguage.DescribesInChinese = !TipLanguage.DescribesInChinese;
        TipLanguage.MoveKnob(Itembg, chinese);
        HalfInUse.setZhCn(chinese);
        m_voice.Shown = VoiceOf(m_Info) != null;
        onPlayAudio();
    }

    [Op] public void onPlayAudio() => PlayVoice(m_Info);

    [Op]
    public void OnClick()
    {
        StopVoice();
        CloseView();
    }

    public void Dispose(object? obj) => OnClick();

    protected override void OnAwake() => m_UIBaseType = UIBaseType.BagUseView;

    protected override void RegistEvent()
    {
        Listen(DESTROY, Dispose);
        Listen(ItemsEvents.CC_BAG_SECOND_CLOSE, Dispose);
        Listen(ItemsEvents.CC_BAG_UPDATE_DATA, OnBagChanged);
    }

    // Goods without a UUID aren't the player's, so changes of the bag don't concern them.
    private void OnBagChanged(object? _)
    {
        if (m_Info is not { UUID: not "" } goods) return;
        if (BagVo.Instance.GetGoodsNum(goods.goodsID) == 0) OnClick();
        else HalfInUse.SetData(m_Info = BagVo.Instance.GetGoodsVO(goods.UUID) ?? goods);
    }

    protected override void OnShown() => ShieldRay.isShield = true;

    protected override void OnHidden() => ShieldRay.isShield = false;
}
