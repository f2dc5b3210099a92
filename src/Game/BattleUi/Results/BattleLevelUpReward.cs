namespace Lantern.Game.BattleUi;

/// <summary>One gift of a new level.</summary>
public class BattleLevelUpReward : Component
{
    public const string battleLevelUpReward = "BattleLevelUpReward@01";

    [Bound] public Label m_name = null!, m_count = null!;
    [Bound] public Picture m_icom = null!;

    public void Init(int id, int count)
    {
        if (ConfigManager.Instance.GetItemDBNodeByID(id) is not { } item) return;
        (m_name.Text, m_icom.Name, m_count.Text) = (this.GetText(item.nameID), $"{item.iconID}", $"+{count}");
    }
}

/// <summary>One thing that a new level opens, or that grows with it.</summary>
public class BattleLevelUpReward2 : Component
{
    public const string battleLevelUpReward2 = "BattleLevelUpReward2@01";

    [Bound] public Label m_desc = null!;
    [Bound] public Picture sign = null!;

    /// <param name="desc">A text, or the text id of a feature's name.</param>
    public void Init(string desc)
    {
        if (!int.TryParse(desc, out var feature))
        {
            m_desc.Text = desc;
            return;
        }
        m_desc.Text = DisplayLanguage.Pick("开放：", "New: ") + this.GetText(feature);
        ActiveSystemVo.Instance.Tell(feature);
    }

    /// <param name="where">Where the player can spend the gain, if it is not used by itself.</param>
    public void Grow(string name, float by, string where = "") => (m_desc.Text, sign.Name) = ($"{name} +{by:0.#}{where}", "glyph_up");
}
