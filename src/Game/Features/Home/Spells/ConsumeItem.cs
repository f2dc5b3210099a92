namespace Lantern.Game.Features.Home;

/// <summary>One requirement of a spell, as "have/need".</summary>
public class ConsumeItem : Component
{
    public const string Template = "ConsumeItem@01";

    private const int Multiplied = 1, Added = 2;
    private const string Lacking = "[FFB02E]";

    [Bound] public Picture texture = null!;
    [Bound] public Label label = null!;

    /// <summary>Shows that a buff has changed the price.</summary>
    [Bound] public Node sprite = null!;

    public SkillDesSprite? DesSprite;
    public string name = "", des = "";

    public void refresh(ItemDBNode? item, int need, (int Mode, float Value) pair)
    {
        if (item == null) return;
        (texture.Image, name, des) = (GoodsLook.Icon(item), this.GetText(item.nameID), this.GetText(item.descriptionID));
        sprite.Shown = pair.Value != 0;
        var price = pair.Mode switch { Multiplied => need * pair.Value, Added => need + pair.Value, _ => need };
        ShowCount(BagVo.Instance.GetGoodsNum(item.id), (int)MathF.Floor(price));
    }

    public void refresh(BuffPropType key, int need)
    {
        var (constant, property, treeValue) = key == BuffPropType.comparison
            ? ("comparing", "ROLE_COMPARING_ABILITY", "ComparingAbility")
            : ("wordingandphrasing", "ROLE_LANGUAGE_ABILITY", "LanguageAbility");
        if (ConfigManager.Instance.GetConfigureNodeByName(constant) is { } row)
        {
            // Name and description in Chinese, then both in English.
            var words = row.remarks.Split('|').Skip(Content.English ? 2 : 0).ToList();
            (name, des) = (words.ElementAtOrDefault(0) ?? "", words.ElementAtOrDefault(1) ?? "");
            texture.Image = Content.Image(UIConfig.god_tree, row.parameter);
        }
        ShowCount((int)(RoleManager.Instance.getHeroEntity()?.GetFloat(property) ?? GodTreeModule.GetProp(treeValue)), need);
    }

    [Op]
    public void ShowDes()
    {
        DesSprite?.Node.Shown = true;
        DesSprite?.RefreshUI(name, des);
    }

    private void ShowCount(int have, int need) => label.Text = $"{(have < need ? Lacking : "")}{have}/{need}";
}
