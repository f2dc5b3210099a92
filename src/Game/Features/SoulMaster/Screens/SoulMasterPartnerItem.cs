namespace Lantern.Game.Features.SoulMaster;

/// <summary>One link slot: locked, free, or with its partner.</summary>
public class SoulMasterPartnerItem : Component
{
    public const string effectPath = "LinkPartnerEffect@01";

    private const float EffectSeconds = 1.2f, UnlockSeconds = 0.5f;

    /// <summary>At every tap, this node is sent the operation <see cref="ClickEvent"/> with the slot.</summary>
    public Node? ClickReceiver;
    public string ClickEvent = "";

    [Bound] public Node nodeLocked = null!, nodeAvailable = null!;
    [Bound] public Label? labelSlotLevel, labelUnlockRank;
    [Bound] public RedPointItem? RedPoint;

    private SoulMasterLinkedPartnerInfo? _info;
    private PartnerItem? _partnerItem;
    private Node? _effectGo;

    public int SlotID => _info?.slotID ?? -1;

    public void Init(SoulMasterLinkedPartnerInfo info, bool initPartnerRedPoint)
    {
        _info = info;
        var partner = info.isLocked || info.UUID == "" ? null : PartnerBagVo.Instance.GetPartnerInfo(info.UUID);
        (nodeLocked.Shown, nodeAvailable.Shown) = (info.isLocked, !info.isLocked && partner == null);
        labelSlotLevel?.Text = $"Lv{Math.Max(PartnerBagVo.Instance.GetSlotLevel(info.slotID), 1)}";
        if (info.isLocked) labelUnlockRank?.Text = SoulMasterVo.Instance.GetLinkPartnerUnlockConfig(info.slotID)?.getRankName(true) ?? "";
        RedPoint?.InitData(info.slotID);

        _partnerItem?.Node.Shown = partner != null;
        if (partner == null) return;
        _partnerItem ??= PartnerItem.Create(Node);
        _partnerItem.Node.Get<Box>()!.Enabled = false;
        _partnerItem.Init(partner);
        _partnerItem.SetNodeActive(PartnerItem.NodeType.Linked, false);
        _partnerItem.ShowBadge(initPartnerRedPoint ? RedPointType.PartnerItemEntry : RedPointType.None);
    }

    /// <summary>Shows that a partner has been linked.</summary>
    public void PlayEffect()
    {
        CommonTool.Destroy(_effectGo);
        _effectGo = ResourcesManager.Load(effectPath);
        _effectGo?.Put(Node);
        _effectGo?.Destroy(EffectSeconds);
    }

    /// <summary>Shows that a new rank has opened the slot.</summary>
    public void PlayUnlockEffect(Node? template = null)
    {
        if (template?.Copy(Node) is { } effect)
        {
            (effect.Position, effect.Shown) = (Vector3.Zero, true);
            effect.Destroy(EffectSeconds);
        }
        else
        {
            PlayEffect();
        }
        nodeAvailable.Scale = Vector3.Zero;
        nodeAvailable.ScaleTo(Vector3.One, UnlockSeconds, Ease.OutBack).Wait = UnlockSeconds;
        AudioManager.Instance.PlaySound(AudioType.Sound_UI, "Skillposition_unlock_01_001");
    }

    [Op]
    public void OnClick()
    {
        if (_info != null && ClickReceiver.Alive()) ClickReceiver.Send(ClickEvent, _info);
    }
}
