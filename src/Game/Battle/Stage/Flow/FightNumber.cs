namespace Lantern.Game.Battle.Stage;

/// <summary>Shows a number with one picture for each digit; digits beyond the last picture are cut off.</summary>
public class FightNumber : Component
{
    [Bound] public Grid? m_grid;
    [Bound] public List<Picture> m_numberList = [];

    public void ResetData(int num)
    {
        var digits = $"{num}";
        foreach (var (place, picture) in m_numberList.Index())
        {
            picture.Node.Shown = place < digits.Length;
            if (picture.Node.Shown) picture.Name = $"{digits[place]}";
        }
        m_grid?.LayOut();
    }
}
