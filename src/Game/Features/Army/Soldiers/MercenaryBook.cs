namespace Lantern.Game.Features.Army;

/// <summary>A kind of book that soldiers read. A tap reads one; while it is held, one after another.</summary>
public class MercenaryBook : Component
{
    [Bound] public ItemIcon m_Face = null!;
    [Bound] public Label m_LabelExpAdd = null!, m_HasGoodsNum = null!;

    /// <summary>Leads to more of them when there are none.</summary>
    [Bound] public Node m_UIButton = null!;

    private int _id;
    private Action<int> _read = null!;

    public static MercenaryBook Create(Node parent, int place, Action<int> read)
    {
        var book = GoodsLook.Make<MercenaryBook>("MercenaryBook@01", parent);
        (book.Node.Name, book._read) = ($"MercenaryUpgradeGoodsItem_{place}", read);
        UIButtonLongPressEvent.Get(book.Node).onLongPress = _ =>
        {
            if (BagVo.Instance.GetGoodsNum(book._id) == 0) return;
            DispatchMethod.dispatchEvent(RhythmEvents.SOUND_UI, UISoundType.Use);
            read(book._id);
        };
        return book;
    }

    public void SetData(int id)
    {
        var (owned, config) = (BagVo.Instance.GetGoodsNum(id), ConfigManager.Instance);
        _id = id;
        m_Face.Init(GoodsVO.Of(id, 1));
        m_Face.labelCount?.Text = "";
        m_Face.textureIcon?.Gray = owned == 0;
        m_HasGoodsNum.Text = $"{owned}";
        m_LabelExpAdd.Text = DisplayLanguage.Pick("经验 +", "Exp +") + $"{config.GetItemEffectDBNode(config.GetItemDBNodeByID(id)?.effectID ?? 0)?.attribute ?? 0}";
        m_UIButton.Shown = owned == 0;
    }

    [Op] public void OnClick() => _read(_id);

    [Op] public void OnOpenGetGoodsTips() => Tips.CreateSourceTips(_id);
}
