using SableFen.Art.Creatures;
using SableFen.Engine;
using SableFen.Game.Fx;
using SableFen.Game.Zombies.Limbs;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>Soon after his death the carboy bursts and leaves only his legs.</summary>
public sealed partial class ZombieScientist
{
    private const float BurstDelay = 1.25f;

    /// <summary>The effect of the burst.</summary>
    public string boomExplore = "";

    public SceneObject FullModel = null!,
        HalfModel = null!;

    /// <summary>The burst is shown here, wherever the body has been thrown.</summary>
    public SceneObject Carboy = null!;

    public void Explose() => StartRoutine(ExploseDelay(BurstDelay));

    protected override void Created() => EffectPoolManager.instance.InitOneTime(boomExplore, 5);

    protected override void ShowModel()
    {
        HalfModel.Active = false;
        base.ShowModel();
    }

    private IEnumerator<Wait> ExploseDelay(float time)
    {
        yield return After(time);
        if (EffectPoolManager.instance.SpawnEff(boomExplore) is { } blast)
        {
            blast.Position = Carboy.Position with { Y = Object.Position.Y + 0.5f * Object.Scale.X };
            blast.LocalScale = Object.Scale;
        }

        SoundManager.instance.PlayFrom(this, ApothecarySounds.Burst);
        RemoveAllArrow();
        FullModel.Active = false;
        HalfModel.Active = true;
        skinnedMesh.Remove(FullModel);
        skinnedMesh.Add(HalfModel);
    }
}
