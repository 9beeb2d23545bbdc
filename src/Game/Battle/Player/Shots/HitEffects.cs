using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Fx;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Hits;

namespace SableFen.Game.Battle.Player;

/// <summary>The budget of blood and sparks that one shot may show on each zombie.</summary>
/// <param name="owner">Runs the effects that wait for the end of the frame.</param>
public sealed class HitEffects(Component owner)
{
    private const int MaxEffectsOfOne = 2;

    /// <summary>Effects that the present shot has shown on each zombie.</summary>
    private readonly Dictionary<SceneObject, int> listPlayEff = [];

    /// <summary>Developers can switch the effects off.</summary>
    public bool tatBullet { get; set; } = true;

    /// <summary>A new shot begins.</summary>
    public void Clear() => listPlayEff.Clear();

    /// <summary>The first hit on a body shows at the end of the frame, when all hits are known; later ones at once, but not many.</summary>
    public void Show(GunType gunType, SceneObject root, ZombiePartDetectOnHit part, Vector3 point)
    {
        if (!tatBullet)
        {
            return;
        }

        if (listPlayEff.TryGetValue(root, out int shown))
        {
            if (shown <= MaxEffectsOfOne)
            {
                PlayHitEffect(part, point);
                listPlayEff[root] = shown + 1;
            }
        }
        else if (gunType is not (GunType.AutoAim or GunType.MiniGrenades))
        {
            owner.StartRoutine(PlayHitEffectDelay(point, part));
        }
    }

    private IEnumerator<Wait> PlayHitEffectDelay(Vector3 pointhit, ZombiePartDetectOnHit part)
    {
        yield return Wait.EndOfFrame;
        if (Gameplay.instance.playingLastShotSniperStep != -1)
        {
            yield break;
        }

        PlayHitEffect(part, pointhit);
        ZombieEffect.instance.UpdateAtEndOfFrame();
        if (part.zombieRoot is { } root)
        {
            listPlayEff.TryAdd(root, 1);
        }
    }

    private static void PlayHitEffect(ZombiePartDetectOnHit part, Vector3 point) =>
        ZombieEffect.instance.PlayEffectByPart(
            point,
            part.part,
            part.zombieRoot?.Get<ZombieBase>()?.zombieEquipment?.ShieldId ?? 0
        );
}
