using SableFen.Engine;

namespace SableFen.Game.Zombies.Limbs;

/// <summary>Lightning that leaps from one zombie to the next. Lives on an object of its own and removes it.</summary>
public sealed partial class EffectSkillOnLine : Component
{
    public void PlayEffect(SceneObject? goStart, SceneObject? goEnd, float timeAlive)
    {
    }
}
