namespace Lantern.Game.Battle.Stage;

// The card of each unit in the HUD's slots.
public partial class Fight
{
    public Dictionary<Role, FightCardView> dicRoleFightCards = [];

    /// <summary>The line-up that the level lends, if it does.</summary>
    public BattleConfigInfo? SpecificBattleConfigInfo => BattleConfigInfo.Of(CurLevelDBNode);

    /// <summary>The place of the soul weapon's card in the row, counted from the front.</summary>
    public int GetSoulCardSlotId()
    {
        var sources = SpecificBattleConfigInfo?.activeSkillInfos.ConvertAll(slot => slot.sourceType)
            ?? SoulMasterVo.Instance.mainSkills.ConvertAll(slot => slot.sourceType);
        return sources.IndexOf(SoulMasterSkillSourceType.WeaponSoul);
    }

    public FightCardView? getFightCardViewByRole(Role? role) => role == null ? null : dicRoleFightCards.GetValueOrDefault(role);

    /// <summary>Makes the cards of a side, for the HUD to do so behind the loading page. They come into play with the fight.</summary>
    public static void MakeCards(List<Role> side, IReadOnlyList<Node> slots)
    {
        if (slots.Count < side.Count) return;
        foreach (var role in side)
        {
            if (role.mEntity is { } entity && slots.ElementAtOrDefault(entity.getROLE_STATION() - 1) is { Children: [] } slot)
                MakeCard(slot, entity)?.InitCardImg();
        }
    }

    /// <summary>Places and refreshes the cards of both sides; the HUD calls it every frame.</summary>
    public void freshUI(IReadOnlyList<Node> enemyUI, IReadOnlyList<Node> myUI, Slider? monsterDisUI = null, Slider? playerDisUI = null)
    {
        if (!isFighting) return;
        minMonsterDistance = FreshSide(enemys, enemyUI, minMonsterDistance);
        monsterDisUI?.Value = (actualDistance < minMonsterDistance ? actualMonsterDistance : elapsedTime) / monsterDis;
        if (actualDistance <= minMonsterDistance) monsterSpeed = 0;

        minPlayerDistance = FreshSide(mys, myUI, minPlayerDistance);
        playerDisUI?.Value = (actualDistance < minPlayerDistance ? actualPlayerDistance : elapsedTime) / playerDis;
        if (actualDistance <= minPlayerDistance) playerSpeed = 0;
    }

    /// <summary>Refreshes the card in a slot, making it first when the slot is empty. Returns the new least distance.</summary>
    public float freshEntityUI(Node slot, int pos, Entity entity, float minDistance)
    {
        for (var i = 0; i < slot.Children.Count; i++)
        {
            if (slot.Children[i].Get<FightCardView>() is not { } card) continue;
            if (card.fight == null) return BringIntoPlay(card, entity, minDistance);
            return card.Node.Shown && !isPause ? card.freshEntityUI(card.Node.Name, minDistance) : minDistance;
        }
        return MakeCard(slot, entity) is { } made ? BringIntoPlay(made, entity, minDistance) : minDistance;
    }

    private float FreshSide(List<Role> side, IReadOnlyList<Node> slots, float minDistance)
    {
        if (slots.Count < side.Count) return minDistance;

        // A side's first cards take a while to make, all in one frame, so this waits for a frame that has time left.
        if (Now.IsFrameFull && side.Exists(role => role.mEntity is { } entity
            && slots.ElementAtOrDefault(entity.getROLE_STATION() - 1) is { Children: [] })) return minDistance;
        // A card that casts sorts the sides again, so a copy is walked.
        foreach (var role in side.ToArray())
        {
            if (role.mEntity is { } entity && entity.getROLE_STATION() - 1 is var place && slots.ElementAtOrDefault(place) is { } slot)
                minDistance = freshEntityUI(slot, place, entity, minDistance);
        }
        return minDistance;
    }

    private static FightCardView? MakeCard(Node slot, Entity entity)
    {
        var template = BattleViewUtility.getDefaultCardID(entity);
        if (ResourcesManager.Load(template) is not { } node) return null;
        node.Name = $"{template}_{entity.m_unitID}";
        node.Put(slot);
        slot.Find("Empty")?.Shown = false;
        if (!node.Shown || node.Get<FightCardView>() is not { } card) return null;
        card.entity = entity;
        return card;
    }

    private float BringIntoPlay(FightCardView card, Entity entity, float minDistance)
    {
        (card.entity, card.fightIdx, card.fight) = (entity, fightIdx, this);
        card.getExtraSkillCD();
        if (entity.mRole is { } role) dicRoleFightCards.TryAdd(role, card);
        card.InitCardImg();
        return isPause ? minDistance : card.freshEntityUI(card.Node.Name, minDistance);
    }
}
