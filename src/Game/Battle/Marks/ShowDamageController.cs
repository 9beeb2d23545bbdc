using System.Numerics;
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Core;

namespace SableFen.Game.Battle.Marks;

/// <summary>Shows what a bullet did as a number that jumps out of the hit.</summary>
public sealed class ShowDamageController : Component
{
    private const string Number = "Prefab/UI/ShowDamage";

    /// <summary>Damage that no zombie has life for: the number of an execution is not shown.</summary>
    private const int Unshown = 999999;

    /// <summary>A number never covers what the player aims at.</summary>
    private const float BesideAim = 0.13f;

    /// <summary>Room that one number takes, in metres of the interface.</summary>
    private static readonly Vector2 room = new(0.15f, 0.07f);

    public Color colorNormal = Palette.Bone,
        colorCrit = Palette.Signal;
    public float scaleCrit = 1.5f;

    private readonly List<ShowDamage> shown = [];
    private readonly Pcg32 rng = new(164);
    private ObjectPool pool = null!;

    public void ShowDamage(int damage, bool crit, Vector3 pos)
    {
        if (damage == Unshown || Camera.Main is not { } camera)
        {
            return;
        }

        int around = (int)((long)damage * rng.Range(-10, 10) / 100);
        float side = rng.Range(4, 6) * (rng.Range(0, 2) == 1 ? 1f : -1f),
            up = rng.Range(6, 8);
        Spawn(
            VUtil.GetStringDamage(damage + around),
            crit ? scaleCrit : 1f,
            crit ? colorCrit : colorNormal,
            SceneMark.OnScreen(camera, pos) + new Vector3(MathF.Sign(side) * BesideAim, 0f, 0f),
            new Vector3(side, up, 0f)
        );
    }

    public void Despawn(ShowDamage showDamage) => pool.Despawn(showDamage.Object);

    protected override void Created() => pool = ObjectPool.Named("ShowDamage");

    protected override void Step()
    {
        for (int i = shown.Count - 1; i >= 0; i--)
        {
            if (!shown[i].Exists() || shown[i].IsOver)
            {
                if (shown[i].Exists())
                {
                    Despawn(shown[i]);
                }

                shown.RemoveAt(i);
            }
        }
    }

    [Template(Number)]
    private static SceneObject Build()
    {
        var number = new SceneObject("ShowDamage");
        number.Add<ShowDamage>(made =>
        {
            made.textMesh = number.Add<Label>(label =>
            {
                label.Size = new Vector2(80f, 22f);
                label.Style = TypeScale.Figure;
                label.Fit = TextFit.Free;
                label.Align = TextAlign.Centre;
                label.Outline = true;
            });
        });
        return number;
    }

    private void Spawn(string text, float scale, Color color, Vector3 pos, Vector3 velocity)
    {
        // Pellets and quick guns hurt in several places at once: their numbers stand in a column and move together.
        foreach (ShowDamage other in shown.Where(one => one.Exists() && one.IsFresh))
        {
            Vector3 off = Vector3.Abs(other.Object.Position - pos);
            if (off.X < room.X && off.Y < room.Y)
            {
                (pos, velocity) = (other.Object.Position + new Vector3(0f, room.Y, 0f), other.velocity);
            }
        }

        ShowDamage number = pool.Spawn(Number, Object)!.Get<ShowDamage>()!;
        number.Object.Position = pos;
        number.Init(text, scale, color, velocity);
        shown.Add(number);
    }
}
