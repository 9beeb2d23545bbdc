using System.Numerics;
using SableFen.Game.Core;
using SableFen.Game.Zombies;

namespace SableFen.Game.Battle.Player;

/// <summary>Frost bursts out and holds everybody, for as long as the gun's skin says if it says anything.</summary>
public sealed class SpAbIce() : SpAb(Skill_Type.Ice, game => game.GetTotalIceSkill())
{
    protected override void Strike(Vector3 pointHit)
    {
        byte freezeTime = VSystem.instance.player?.gun.SkinFreezeTime ?? 0;
        foreach (ZombieSkillAffect reached in zombiesAffected)
        {
            reached.zombie.zombieSbApEffControl?.InitializeSpAb(fireSpABConfig, pointHit, Skill_Type.Ice, true, freezeTime);
        }
    }
}
