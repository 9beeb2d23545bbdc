using SableFen.Engine;

namespace SableFen.Game.Battle.Hud;

/// <summary>Darkens the ends of the view while numbers are shown on them.</summary>
internal sealed class ViewShade : Component
{
    protected override void Enabled() => ImageEffects.Current.DarkEnds = 1f;

    protected override void Disabled() => ImageEffects.Current.DarkEnds = 0f;
}
