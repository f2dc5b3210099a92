namespace Lantern.Game.Items;

public static class RoleSkills
{
    extension(RoleManager player)
    {
        /// <summary>The skills that the player has, without the heart spirits' while none is carried.</summary>
        public List<int> GetRoleSkills()
        {
            var skills = player.entity?.getSkillsList() ?? [];
            if (!BagVo.Instance.GetIsWare()) skills.Remove(BagVo.SpiritSkillId);
            return skills;
        }
    }
}
