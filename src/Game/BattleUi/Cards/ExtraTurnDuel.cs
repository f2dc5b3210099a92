namespace Lantern.Game.BattleUi;

/// <summary>The band over the stage on which the card of a unit in its extra turn faces the card of its target.</summary>
public class ExtraTurnDuel : Component
{
    private const float LingerSeconds = 0.3f;

    /// <summary>Where the words stand while there is only one card: in the middle of the free room.</summary>
    private const float BesideOneCard = 80;

    [Bound] public Node myPlace = null!, enemyPlace = null!, words = null!;
    [Bound] public Label casts = null!;

    private FightCardView myClone = null!;
    private FightCardView? enemyClone;

    /// <summary>Null where it would hide what must be seen.</summary>
    public static ExtraTurnDuel? Open(FightCardView my)
    {
        var duel = GoodsLook.Make<ExtraTurnDuel>("ExtraTurnDuel@01", my.Node.Above<BattleGuideHide>()!.m_pveObject);
        if (duel.Node.Below<Floating>()[0].IsInTheWay)
        {
            duel.Node.Destroy();
            return null;
        }
        duel.myClone = my.clone(duel.myPlace);
        return duel;
    }

    /// <summary>Shows a cast, of which <paramref name="left"/> are left. A target without a card leaves its place empty.</summary>
    public void playDoubleSkill(FightCardView? enemy, int left)
    {
        if (enemyClone?.entity != enemy?.entity)
        {
            recoverEnemy();
            enemyClone = enemy?.clone(enemyPlace);
        }
        words.Position = Vector3.UnitX * (enemyClone == null ? BesideOneCard : 0);
        casts.Text = DisplayLanguage.Pick($"再打 {left} 下", left == 1 ? "1 extra blow" : $"{left} extra blows");
        myClone.PlayAttack();
        if (enemyClone?.entity is MonsterEntity) enemyClone.PlayAttacked();
    }

    /// <summary>Takes the card of the last target away.</summary>
    public void recoverEnemy()
    {
        enemyClone?.Node.Destroy();
        enemyClone = null;
    }

    public void finishExtraSkill()
    {
        Node.FadeTo(0, LingerSeconds);
        Node.Destroy(LingerSeconds);
    }
}
