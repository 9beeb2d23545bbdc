using SableFen.Engine;

namespace SableFen.Game.Fx;

/// <summary>Heard whenever the effect is shown, but not while the pool only stocks it.</summary>
public sealed class EffectSound : Component
{
    public string Path = "";
    public float Volume = 1f,
        AddPitch;

    private bool isHeard;

    protected override void Enabled() => isHeard = false;

    protected override void Step()
    {
        if (!isHeard)
        {
            isHeard = true;
            SoundManager.instance.PlayAt(Object.Position, Path, volume: Volume, addPitch: AddPitch, size: Hearing.Giant);
        }
    }
}
