using SableFen.Engine;

namespace SableFen.Game.Ui;

/// <summary>
/// The light on models within screens. There is one main light and one atmosphere, so those of the scene are set aside from the
/// first stage shown to the last one hidden, whichever that is.
/// </summary>
internal sealed class StageLight
{
    private static readonly RunSlot<StageLight> slot = new(() => new StageLight());

    private static readonly Atmosphere studio = new()
    {
        SkyLight = new Color(0.32f, 0.38f, 0.38f),
        GroundLight = new Color(0.16f, 0.13f, 0.11f),
        RimLight = new Color(0.34f, 0.42f, 0.44f),
        FogDensity = 0f,
        Exposure = 1f,
    };

    private readonly List<MainLight> lampsOfScene = [];
    private Atmosphere outside = studio;
    private int stages;

    public static StageLight Current => slot.Value;

    public void TurnOn()
    {
        if (stages++ == 0)
        {
            lampsOfScene.AddRange(Find.All<MainLight>().Where(lamp => lamp.On));
            lampsOfScene.ForEach(lamp => lamp.On = false);
            outside = Atmosphere.Current;

            // It mirrors nothing, but a software renderer would compile the shaders of the scene behind it anew for other textures.
            Atmosphere.Current = studio with
            {
                ReflectionMap = outside.ReflectionMap,
                ReflectionRadius = 0f,
                SkyPattern = outside.SkyPattern,
            };
        }
    }

    public void TurnOff()
    {
        if (--stages == 0)
        {
            Atmosphere.Current = outside;
            lampsOfScene.ForEach(lamp => lamp.OrNone()?.On = true);
            lampsOfScene.Clear();
        }
    }
}
