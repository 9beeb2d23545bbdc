using SableFen.Art.Sound.Places;
using SableFen.Engine;
using SableFen.Game.Fx;

namespace SableFen.Game.Ui;

/// <summary>The start menu is a place too: wind over the water, a buoy far out, and the boat that the player looks from.</summary>
internal sealed class HarbourSound : Component
{
    private const int Water = 0;

    /// <summary>Seconds, from one creak to the next and from one ringing to the next.</summary>
    private static readonly (float Least, float Most) creaks = (2.5f, 7f),
        rings = (11f, 24f);

    /// <summary>Its own, since nothing in the game may depend on how long somebody looks at a menu.</summary>
    private readonly Pcg32 chance = new(50);

    private float untilCreak = 1.5f,
        untilRing = 4f;

    protected override void Enabled() => SoundOutput.Room = Rooms.Fen;

    protected override void Step()
    {
        SoundManager.instance.PlayLoopSound(Water, PlaceSounds.Harbour);
        untilCreak -= Clock.RealDelta;
        untilRing -= Clock.RealDelta;
        if (untilCreak <= 0f)
        {
            untilCreak = Between(creaks);
            SoundManager.instance.PlayAudio2D(
                "Sound/World/Mooring",
                volume: Between((0.5f, 1f)),
                addPitch: Between((-0.15f, 0.1f))
            );
        }

        if (untilRing <= 0f)
        {
            untilRing = Between(rings);
            SoundManager.instance.PlayAudio2D("Sound/World/Buoy", volume: Between((0.4f, 1f)));
        }
    }

    protected override void Disabled()
    {
        SoundOutput.Room = null;
        if (SoundManager.IsInstanceValid())
        {
            SoundManager.instance.LeaveLoopSound(Water);
        }
    }

    private float Between((float Least, float Most) range) =>
        range.Least + ((range.Most - range.Least) * chance.Range(0, 1001) / 1000f);
}
