using SableFen.Engine;

namespace SableFen.Game.Fx.Looks;

/// <summary>Plays every tween below it each time it is shown.</summary>
internal sealed class PlayTweensOnEnable : Component
{
    protected override void Enabled() => Tween.PlayAll(Object);
}
