namespace Lantern.Game.Features.Home;

/// <summary>One tree with its seven spells. Unlit, it is grey and takes no taps.</summary>
public class SkillTree : Component
{
    [Bound] public List<SkillSprite> SkillSprites = [];
    [Bound] public Picture crown = null!;

    public bool isLight = true;

    public void setLight(bool lit)
    {
        (isLight, crown.Gray) = (lit, !lit);
        SkillSprites.ForEach(spell => spell.setLight(lit));
    }

    public void refresh(List<int> unlock, List<int> canLearn) =>
        SkillSprites.ForEach(spell => spell.setData(unlock.Contains(spell.id), canLearn.Contains(spell.id)));

    public void reset() => SkillSprites.ForEach(spell => spell.setChoose(false));

    [Op]
    public void OnSpell(Node tapped)
    {
        if (!isLight || tapped.Above<SkillSprite>() is not { } spell) return;
        reset();
        spell.setChoose(true);
        spell.ChooseSprite.Scale = Vector3.One * 1.4f;
        spell.ChooseSprite.ScaleTo(Vector3.One, 0.25f, Ease.OutBack);
        Node.Above<SkillTreeModel>()!.OpenSkill(spell.id);
    }
}
