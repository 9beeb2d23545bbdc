/*
 * Hands the shot and grenade events of the figure's clips to the BattlePlayer above it, looked up
 * once at the start.
 */
using SableFen.Engine;

namespace SableFen.Game.Battle.Pvp;

/// <summary>Hears the events on a fighter's clips.</summary>
public sealed class BattlePlayerEvent : Component
{
    public BattlePlayer player = null!;

    public void OnBulletOut() => player.Fire();

    public void OnGrenadeOut() => player.GrenadeOut();

    protected override void Started() => player = Object.GetAbove<BattlePlayer>()!;
}
