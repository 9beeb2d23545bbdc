using SableFen.Engine;

namespace SableFen.Game.Fx;

/// <summary>Colours the light of the muzzle.</summary>
public sealed class FlashLightColor : Component
{
    public PointLight FlashLight = null!;
    public Color[] FlashColor = [];

    public void SetColor(byte indexColor) => FlashLight.Color = FlashColor[indexColor];

    /// <summary>The colour of a gun skin, or the preset one.</summary>
    public void SetColor(string colorData, byte indexColor) =>
        FlashLight.Color = SkinColor.Read(colorData) ?? FlashColor[indexColor];
}
