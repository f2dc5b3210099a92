namespace Lantern.Game.Battle.Skills;

/// <summary>A name with its description.</summary>
public class SkillDesSprite : Component
{
    [Bound] public Label? name, des;

    public void RefreshUI(string name, string des)
    {
        this.name?.Text = name;
        this.des?.Text = des.Replace("\\n", "\n");
    }
}
