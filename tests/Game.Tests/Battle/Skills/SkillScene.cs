using static Lantern.Game.Tests.SkillStage;

namespace Lantern.Game.Tests;

/// <summary>Two armies that show one kind of skill after the other, a second and a half each; buffs come last.</summary>
public class SkillScene : TestScene
{
    private const float Turn = 1.5f;

    protected override void Open()
    {
        Content.Make(TestTemplates.Add("SkillBackdrop@01", """<picture art="Stage_3/Background" queue="2000"/>"""));
        var stage = new SkillStage();
        FoeControl[] army = [stage.Join(0, 2001, -130), stage.Join(0, 1001, -290), stage.Join(0, 3011, -450)];
        FoeControl[] foes = [stage.Join(1, 5012, 160), stage.Join(1, 5013, 320), stage.Join(1, 5016, 480)];
        foreach (var foe in foes) foe.role!.animator!.Node.Scale *= new Vector3(-1, 1, 1);
        (FoeControl Caster, string Form)[][] turns =
        [
            [(army[0], "strike_slash"), (army[2], "shot_arrow"), (foes[1], "shot_tea")],
            [(foes[0], "break"), (army[2], "fever_shot")],
            [(army[0], "fever"), (foes[1], "support")],
            [(army[2], "area_ice")],
            [(army[1], "ultimate_sun")],
            [(foes[2], "great_blow")],
        ];
        var clock = army[0];
        foreach (var (turn, casts) in turns.Index())
        foreach (var (place, (caster, form)) in casts.Index())
        {
            var skill = stage.Skill(caster, 10 * turn + place + 1, "Skill_" + form, casts.Length == 1 ? "TargetLockedMode:5" : "");
            var target = (army.Contains(caster) ? foes : army)[0].role!;
            clock.Later(() => skill.playEnterWithEnemyID(target.Vo.id, 1), turn * Turn);
        }
        string[] buffs =
        [
            "shield", "heal", "stun", "frozen", "burn", "poison", "shield_gold", "attack_up", "weak", "slow", "defence_up",
            "thunder", "rain", "sun",
        ];
        FoeControl[] all = [.. army, .. foes];
        foreach (var (place, name) in buffs.Index())
        {
            var buff = Buff(place + 1, 10, "0", $"Time:1400 MagicId:Buff_{name}@01");
            clock.Later(() => all[place % all.Length].AddBuffer(buff, null, null, null), (turns.Length + 2 + place / all.Length) * Turn);
        }
    }
}
