using System.Numerics;
using SableFen.Engine;

namespace SableFen.Art.Effects;

/// <summary>
/// An effect in layers, each with its own moment: first the flash, then fire, then smoke. It begins in the frame it is shown in,
/// wherever it has been put by then, and begins anew each time.
/// </summary>
public sealed class Effect : Component
{
    /// <summary>Layers of the ground and of things that stand.</summary>
    private const int Solid = (1 << 14) | (1 << 9);

    private readonly List<Layer> layers = [];
    private readonly List<Mark> marks = [];
    private readonly DiceState dice = new(17);
    private Lamp? lamp;
    private float brightness, shining, passed, shakes, shakeReach;
    private bool begun;

    /// <summary>Emits so many specks at a moment; 0 plays a system that goes on by itself.</summary>
    public Effect Burst(ParticleSystem specks, int number, float after = 0f)
    {
        layers.Add(new Layer(specks, number, after));
        return this;
    }

    /// <summary>A light that flares up and dies away.</summary>
    public Effect Light(Color color, float strength, float seconds, float height = 0.6f)
    {
        lamp = new SceneObject("Light", Object) { LocalPosition = new Vector3(0f, height, 0f) }.Add<Lamp>(made => made.Color = color);
        (brightness, shining) = (strength, seconds);
        return this;
    }

    /// <summary>Shakes the player's picture, in degrees beside it.</summary>
    public Effect Shake(float degrees, float reach)
    {
        (shakes, shakeReach) = (degrees, reach);
        return this;
    }

    /// <summary>Leaves a mark on the ground below, or several around.</summary>
    public Effect Stain(int cell, int kinds, float size, float seconds, Color? color = null, int number = 1, float spread = 0f)
    {
        marks.Add(new Mark(cell, kinds, size, seconds, color ?? Color.White, number, spread));
        return this;
    }

    protected override void Enabled()
    {
        (passed, begun) = (0f, false);
        foreach (Layer layer in layers)
        {
            layer.Specks.Stop();
            layer.Specks.Clear();
        }

        Shine();
    }

    /// <summary>Late, when whoever asked for the effect has put it in its place.</summary>
    protected override void LateStep()
    {
        float before = begun ? passed : -1f;
        passed = begun ? passed + Clock.Delta : 0f;
        if (!begun)
        {
            begun = true;
            MeetGround();
            if (shakes > 0f)
            {
                Tremor.Shake(Object.Position, shakes, shakeReach);
            }
        }

        foreach (Layer layer in layers)
        {
            if (layer.After > before && layer.After <= passed)
            {
                if (layer.Number > 0)
                {
                    layer.Specks.Emit(layer.Number);
                }
                else
                {
                    layer.Specks.Play();
                }
            }
        }

        Shine();
    }

    private void Shine()
    {
        if (lamp != null)
        {
            float left = Math.Clamp(1f - passed / shining, 0f, 1f);
            lamp.Strength = brightness * left * left;
            lamp.On = left > 0f;
        }
    }

    private void MeetGround()
    {
        bool isNear = Physics.RayCast(Object.Position + new Vector3(0f, 0.4f, 0f), -Vector3.UnitY, out RayHit ground, 3.5f, Solid);
        foreach (Layer layer in layers)
        {
            layer.Specks.Floor = isNear ? ground.Point.Y : null;
        }

        if (!isNear)
        {
            return;
        }

        foreach (Mark mark in marks)
        {
            for (int i = 0; i < mark.Number; i++)
            {
                float angle = dice.Range(0f, MathF.Tau), away = mark.Spread * MathF.Sqrt(dice.Value());
                Vector3 place = ground.Point + new Vector3(MathF.Cos(angle) * away, 0f, MathF.Sin(angle) * away);
                Decals.Add(
                    Sheet.Texture, place, ground.Normal, mark.Size * dice.Range(0.7f, 1.2f), mark.Seconds, mark.Color, dice.Range(0f, 360f),
                    mark.Cell + dice.Range(0, mark.Kinds));
            }
        }
    }

    private readonly record struct Layer(ParticleSystem Specks, int Number, float After);

    private readonly record struct Mark(int Cell, int Kinds, float Size, float Seconds, Color Color, int Number, float Spread);
}
