/*
 * Holds a pet's id, its optional unit and a dictionary of attributes, with typed getters and
 * setters over that dictionary. The getters read through Number or Text, which turn a missing
 * attribute into 0 or an empty text, and the setters write through Set, which makes the dictionary
 * when it is needed. getProperty is the exception: it asks the unit, not the dictionary. The unit
 * can be replaced by getPetEntity and setPetEntity, and both release the old one first.
 */
namespace Lantern.Game.Features.HeroRoom;

/// <summary>A pet: its id, its unit on the map, and what is known of it by name.</summary>
public class PetSOB
{
    private const string Skills = "skill", Fight = "fight";

    private readonly long _petID;
    private PetEntity? _petEntity;
    private Dictionary<string, object>? _petAttribute;

    /// <summary>
    /// The dictionary is kept as handed in, not copied, so the setters here write into the caller's
    /// own.
    /// </summary>
    public PetSOB(long petID, Dictionary<string, object>? petAttribute = null, PetEntity? petEntity = null) =>
        (_petID, _petAttribute, _petEntity) = (petID, petAttribute, petEntity);

    public long getPetID() => _petID;

    /// <summary>Takes the unit off the map and makes it anew, with the pet's model; null for a pet without a unit.</summary>
    public PetEntity? getPetEntity()
    {
        // More than a getter: each call replaces the unit, so a reference kept from an earlier
        // call points to a released one.
        if (_petEntity == null) return null;
        EntityManager.getInstance().removeEntity(_petEntity.m_unitID);
        _petEntity.release();
        // If the factory gives no PetEntity, the field becomes null and later calls return null at
        // once. Without a "modelID" attribute, init gets model 0.
        _petEntity = EntityFactory.getInstance().createEntity("Pet", "Pet", _petID) as PetEntity;
        _petEntity?.init((int)getPetModelID());
        return _petEntity;
    }

    public void setPetEntity(PetEntity? entity)
    {
        // The held unit is released before the new one is stored, so hand in a different unit or
        // null.
        _petEntity?.release();
        _petEntity = entity;
    }

    public void setPetAttribute(Dictionary<string, object> attributes) => _petAttribute = attributes;
    public Dictionary<string, object>? getPetAttribute() => _petAttribute;

    public void release()
    {
        // Empties the dictionary itself, so whoever else holds it sees it empty too. The unit is
        // just let go here, without a call to its own release.
        _petAttribute?.Clear();
        (_petAttribute, _petEntity) = (null, null);
    }

    /// <summary>
    /// The fallback is a boxed int, given without a unit or when the unit answers null. Convert it
    /// rather than unboxing it straight to long, which would throw.
    /// </summary>
    public object getProperty(string name) => _petEntity?.getProperty(name) ?? 0;

    /// <summary>
    /// Reads two levels deep, "skill" and then "fight". A missing key or a value of another type at
    /// either level gives null.
    /// </summary>
    public Dictionary<string, object>? getSkills() =>
        _petAttribute?.GetValueOrDefault(Skills) is Dictionary<string, object> skills
            ? skills.GetValueOrDefault(Fight) as Dictionary<string, object> : null;

    public void setSkills(Dictionary<string, object> skills)
    {
        // Writes only into an existing "skill" map; without one the call changes nothing.
        if (_petAttribute?.GetValueOrDefault(Skills) is Dictionary<string, object> map) map[Fight] = skills;
    }

    public string getPetName() => Text("name");
    public string getPetFaction() => Text("vocation");
    public int getActionState() => (int)Number("actionState");
    public int getPetSex() => (int)Number("sex");
    public long getPetModelID() => Number("modelID");
    public long getPetZhanli() => Number("zhanli");
    public long getPetLevel() => Number("level");
    public long getPetCurExp() => Number("curExp");
    public long getPetMaxExp() => Number("maxExp");
    public long getPetCurHP() => Number("hp");
    public long getPetMaxHP() => Number("max_hp");
    public long getPetCurPo() => Number("po");
    public long getPetMaxPo() => Number("max_po");
    public long getPetAT() => Number("at");
    public long getPetDF() => Number("df");
    public long getPetMT() => Number("mt");
    public long getPetMF() => Number("mf");
    public long getPetATSpeed() => Number("at_speed");
    public long getPetMoveSpeed() => Number("move_speed");
    public long getAttackType() => Number("petType");
    public long getPetRate() => Number("rate");
    public long getPetDodge() => Number("dodge");
    public long getPetTenacity() => Number("tenacity");
    public long getPetCri() => Number("cri");

    public void setPetName(string name) => Set("name", name);
    public void setPetFaction(string vocation) => Set("vocation", vocation);
    public void setPetSex(int sex) => Set("sex", sex);
    public void setPetModelID(int model) => Set("modelID", model);
    public void setPetZhanli(int power) => Set("zhanli", power);
    public void setPetLevel(int level) => Set("level", level);
    public void setPetCurExp(int exp) => Set("curExp", exp);
    public void setPetMaxExp(int exp) => Set("maxExp", exp);
    public void setPetCurHP(int life) => Set("hp", life);
    public void setPetMaxHP(int life) => Set("max_hp", life);
    public void setPetCurPo(int value) => Set("po", value);
    public void setPetMaxPo(int value) => Set("max_po", value);
    public void setPetAt(int attack) => Set("at", attack);
    public void setPetDf(int defence) => Set("df", defence);
    public void setPetMt(int value) => Set("mt", value);
    public void setPetMf(int value) => Set("mf", value);
    public void setPetRate(int rate) => Set("rate", rate);
    public void setPetDodge(int dodge) => Set("dodge", dodge);
    public void setPetTenacity(int tenacity) => Set("tenacity", tenacity);
    public void setPetCri(int critical) => Set("cri", critical);

    /// <summary>
    /// ToInt64 takes whatever number type is stored: setPetLevel(5) stores an int and getPetLevel
    /// returns it as a long. A text must hold a whole number, or this throws.
    /// </summary>
    private long Number(string key) => Convert.ToInt64(_petAttribute?.GetValueOrDefault(key) ?? 0);

    private string Text(string key) => $"{_petAttribute?.GetValueOrDefault(key)}";

    /// <summary>
    /// Makes the dictionary on the first write, so setters also work on a pet made without
    /// attributes or after release.
    /// </summary>
    private void Set(string key, object value) => (_petAttribute ??= [])[key] = value;
}
