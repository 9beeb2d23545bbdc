using SableFen.Engine;
using SableFen.Game.Core;

namespace SableFen.Game.Fx;

/// <summary>Ticks while a slider is dragged. In real time: the settings are also opened in a paused battle.</summary>
public sealed class SoundProcssBar : Component
{
    /// <summary>Seconds from a change to its tick. Further changes meanwhile add none.</summary>
    public float soundLenghtTime = 0.3f;
    public EffectID soundName = EffectID.ClickNormal;

    private bool checkSliding;
    private float countTime;

    public void OnSliderChange() => checkSliding = true;

    protected override void Step()
    {
        if (checkSliding && (countTime += Clock.RealDelta) > soundLenghtTime)
        {
            SoundManager.instance.PlayAudio2D(VUtil.GetPathEffByID(soundName));
            countTime = 0f;
            checkSliding = false;
        }
    }
}
