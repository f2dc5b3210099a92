/*
 * Carries out console words that act on the fight and stores many of their values through
 * LocalDateManager. ObeyInBattle picks the unit under test, applies the command and records the
 * unit's id under UnitsKey. ApplySavedTweaks runs from OnFrame and, once per battle, sets the
 * switches again and gives the recorded units their stored values. The saved speed is not applied
 * there.
 */
using System.Globalization;
using System.Reflection;

namespace Lantern.Game.Debug;

// Commands that change the running battle. They are saved for the role and hold again when the next battle starts.
public partial class ConsoleDebug
{
    private const string UnitsKey = "entitUnitID", ExtraTurnKey = "extraSkillCD", PaceKey = "skillCDTimeScale",
        SpeedKey = "FightScale", propType = "propType";

    /// <summary>
    /// Command word, which is also the storage key, with its default and the setter that puts the
    /// value into effect. A new entry here is obeyed, saved and restored without further code.
    /// </summary>
    private static readonly Dictionary<string, Switch> Switches = new()
    {
        ["openLevelInfo"] = new(false, on => ScreenModule.isOpenLevelInfo = on),
        ["enemysInFight"] = new(true, on => FightCardView.validEnemysInFight = on),
        ["herosInFight"] = new(true, on => FightCardView.validHerosInFight = on),
        ["soldiersInFight"] = new(true, on => FightCardView.validSoldiersInFight = on),
        ["playerInFight"] = new(true, on => FightCardView.validPlayerInFight = on),
    };

    /// <summary>The unit under test: the player's own, unless another is put here.</summary>
    public static FoeControl? foeControl;

    /// <summary>The saved tweaks have been applied to this battle.</summary>
    public bool init;

    /// <summary>
    /// Reads "12_15" as 12 and 15; an empty text gives an empty list.
    /// </summary>
    private static List<long> getEntity2LocalDateManager() =>
        [.. LocalDateManager.GetStringById(UnitsKey).Split('_', StringSplitOptions.RemoveEmptyEntries).Select(long.Parse)];

    /// <summary>False when the word is none of the battle's commands.</summary>
    private static bool ObeyInBattle(string word, string[] arguments)
    {
        var value = arguments.FirstOrDefault();
        // Stays null when the tested unit is gone and no fight or player unit exists, so the
        // commands below must cope without a unit.
        var role = foeControl.Alive() ? foeControl.Node.Get<Role>() : FightManager.Current?.mys.Find(own => own.IsPlayerUnit);
        var (unit, control) = (role?.mEntity, role?.Node.Get<FoeControl>());
        switch (word)
        {
            case "monstersInFight":
                // An alias: going round again makes both words share one saved value.
                return ObeyInBattle("enemysInFight", arguments);
            case var _ when Switches.TryGetValue(word, out var setting):
                // Without an argument the saved value is flipped. With one, only these three
                // spellings switch on; "1" or "yes" switches off.
                var on = value == null ? !LocalDateManager.GetBoolById(word, setting.Default) : value is "true" or "True" or "TRUE";
                LocalDateManager.SetBoolById(word, on);
                setting.Set(on);
                return true;
            case "clearClientData":
                // Empties the lists of property names but keeps the unit ids. The running battle
                // is not changed, only what the next one will load.
                foreach (var id in getEntity2LocalDateManager()) LocalDateManager.SetStringById(PropertiesKey(id), "");
                // -1 stands for no saved value, since ApplySavedTweaks takes over only 0 and more.
                LocalDateManager.SetFloatById(ExtraTurnKey, -1);
                LocalDateManager.SetFloatById(PaceKey, 1);
                return true;
            case "setCurrentLevel":
                // Ends the fight, despite the word: 1 wins it, any other whole number loses it.
                if (value != null) Decide(won: Whole(value) == 1);
                return true;
            case SpeedKey:
                // A missing argument makes Number throw a FormatException, which SendGMCmd shows
                // as a tip.
                SetSpeed(Number(value));
                return true;
            case "playAction":
                if (value != null) (RoleProbe.Instance.wantFirstRole?.foeControl ?? control)?.PlayActionWithAnimationState(value, false);
                return true;
            case "mirrorScene":
                StoryDoMirrorAnimation.Rehearse();
                return true;
            case "addBuff":
                if (value != null) control?.AddBuffer(new BufferData(Whole(value), 1, 0), null, role, null);
                return true;
            case ExtraTurnKey:
                // Still true without a unit or value: the word belongs to the battle, and false
                // would pass it on to the server.
                if (unit == null || value == null) return true;
                SetExtraTurn(unit, Number(value));
                LocalDateManager.SetFloatById(ExtraTurnKey, Number(value));
                // The seconds are stored once for all units; this list decides which units receive
                // them in the next battle.
                addEntity2LocalDateManager(unit);
                return true;
            case PaceKey:
                if (unit == null || value == null) return true;
                SetPace(unit, Number(value));
                LocalDateManager.SetFloatById(PaceKey, Number(value));
                addEntity2LocalDateManager(unit);
                return true;
            case "changeFightProp":
                if (unit == null || arguments is not [var name, var text, ..]) return true;
                // Setting comes first, so a text that cannot be converted throws before anything
                // is saved. An unknown property only records the unit.
                if (SetProperty(unit, name, text)) SaveProperty(unit, name, text);
                else addEntity2LocalDateManager(unit);
                return true;
            default:
                return false;
        }
    }

    private static void Decide(bool won)
    {
        if (FightManager.Current is not { } fight || !PVEManager.Instance.ClaimVerdict()) return;
        fight.pauseFight();
        // Set before the event goes out, so that its handlers run with the result in place.
        PVEObjectsManager.Instance.isPassThisPVE = won;
        DispatchMethod.dispatchEvent(StageEvents.CS_GetReward, won);
    }

    // Saved as a whole number: the next battle takes it over through its speed button, which knows whole speeds only.
    private static void SetSpeed(float speed)
    {
        // Refuses NaN, infinity and negative speeds; 0 passes.
        if (FightManager.Current is not { } fight || !float.IsFinite(speed) || speed < 0) return;
        fight.setFightScale(speed);
        AudioManager.Instance.SetSpeed(AudioType.Sound_Skill, speed);
        // The cast cuts off the fraction: 2.5 runs at 2.5 now and is saved as 2.
        LocalDateManager.SetIntById(SpeedKey, (int)speed);
    }

    private static void SetExtraTurn(Entity unit, float seconds) =>
        FightManager.Current?.getFightCardViewByRole(unit.mRole)?.extraSkillCD = seconds;

    /// <summary>Divides the time that the unit's card needs for its skill; with 0 or less the unit's own pace holds.</summary>
    private static void SetPace(Entity unit, float pace) => FightManager.Current?.getFightCardViewByRole(unit.mRole)?.TimeScale = pace;

    /// <summary>
    /// Looks for a writable public property of foeAttribute, ignoring case, and falls back to
    /// maxLife. False means the unit has no such data or the name fits neither.
    /// </summary>
    private static bool SetProperty(Entity unit, string name, string text)
    {
        const BindingFlags any = BindingFlags.Public | BindingFlags.Instance | BindingFlags.IgnoreCase;
        if (unit.mRole?.Node.Get<FoeControl>()?.foeData?.attribute_FoeData is not { } life) return false;
        if (life.foeAttribute.GetType().GetProperty(name, any) is { CanWrite: true } found)
            found.SetValue(life.foeAttribute, Convert.ChangeType(text, found.PropertyType, CultureInfo.InvariantCulture));
        else if (name.Equals(nameof(life.maxLife), StringComparison.OrdinalIgnoreCase)) life.maxLife = Number(text);
        else return false;
        return true;
    }

    private static void SaveProperty(Entity unit, string name, string text)
    {
        // The value is stored under the property's name alone, while the names are listed per
        // unit.
        LocalDateManager.SetStringById(name, text);
        // Union keeps names single: "a|b" with b stays "a|b", with c it becomes "a|b|c". It
        // compares case, unlike SetProperty.
        LocalDateManager.SetStringById(PropertiesKey(unit.m_unitID), string.Join('|', SavedProperties(unit).Union([name])));
        addEntity2LocalDateManager(unit);
    }

    private static void addEntity2LocalDateManager(Entity unit) =>
        LocalDateManager.SetStringById(UnitsKey, string.Join('_', getEntity2LocalDateManager().Union([unit.m_unitID])));

    private static string PropertiesKey(long unitId) => $"{unitId}_{propType}";

    private static string[] SavedProperties(Entity unit) =>
        LocalDateManager.GetStringById(PropertiesKey(unit.m_unitID)).Split('|', StringSplitOptions.RemoveEmptyEntries);

    /// <summary>
    /// Called every frame, so init lets the work through once per battle.
    /// </summary>
    private void ApplySavedTweaks()
    {
        // The cards come a frame after the fight has begun.
        if (FightManager.Current is not { isFighting: true, dicRoleFightCards.Count: > 0 } fight)
        {
            // Arms the next battle while no fight with cards is running.
            init = false;
            return;
        }
        if (init) return;
        // Set before the work, so a failure below is not repeated on the next frame.
        init = true;
        // Covers every switch, saved or not, so a setting without a saved value returns to its
        // default.
        foreach (var (key, setting) in Switches) setting.Set(LocalDateManager.GetBoolById(key, setting.Default));
        foreach (var unit in fight.mys.Concat(fight.enemys).Select(role => role.mEntity).OfType<Entity>())
        {
            if (!getEntity2LocalDateManager().Contains(unit.m_unitID)) continue;
            foreach (var name in SavedProperties(unit)) SetProperty(unit, name, LocalDateManager.GetStringById(name));
            if (LocalDateManager.GetFloatById(ExtraTurnKey, -1) is >= 0 and var seconds) SetExtraTurn(unit, seconds);
            // Without a saved pace this passes -1, which leaves the unit its own pace.
            SetPace(unit, LocalDateManager.GetFloatById(PaceKey, -1));
        }
    }

    private sealed record Switch(bool Default, Action<bool> Set);
}
