/*
 * Gathers hits into floating damage numbers. A hit is added to the number that its victim already
 * has, or a new one is spawned from the pool; ShowDamage then moves and fades it by itself. Step
 * takes back those that are over. The player's hits and those of others on one victim are kept in
 * separate numbers.
 */
using System.Numerics;
using SableFen.Art.Interface;
using SableFen.Engine;

namespace SableFen.Game.Battle.Marks;

/// <summary>Shows what bullets did: one number for each victim, which the hits that follow add to.</summary>
public sealed class ShowDamageController : Component
{
    private const string Number = "Prefab/UI/ShowDamage";

    /// <summary>Damage that no zombie has life for: the number of an execution is not shown.</summary>
    private const int Unshown = 999999;

    public Color colorNormal = Palette.Bone,
        colorCrit = Palette.Signal;
    public float scaleCrit = 1.5f;

    /// <summary>What others do to each other is told quietly, or it would seem to be the player's doing.</summary>
    private const float ScaleOthers = 0.65f;
    private static readonly Color colorOthers = Palette.Ash;

    /// <summary>
    /// Numbers now in use. One that is over may stay here until the next Step, so a search has to
    /// ask IsOf, which refuses it.
    /// </summary>
    private readonly List<ShowDamage> shown = [];
    private readonly Pcg32 rng = new(164);
    private ObjectPool pool = null!;

    public void ShowDamage(int damage, bool crit, Vector3 pos, SceneObject? victim = null, bool isByOthers = false)
    {
        if (damage == Unshown || Camera.Main is null)
        {
            return;
        }

        // Varies the number shown by up to a tenth: 250 with a roll of -4 becomes 240. The
        // division drops fractions, so damage below 10 is shown as it is. The product is a long
        // because ten times a large damage would overflow an int.
        int around = (int)((long)damage * rng.Range(-10, 10) / 100);
        // Rolled for each hit but used only for a new number. The sign of the sideways speed also
        // decides on which side of the hit it stands.
        float side = rng.Range(4, 6) * (rng.Range(0, 2) == 1 ? 1f : -1f),
            up = rng.Range(6, 8);
        // IsOf is false without a victim, so each such hit gets a number of its own.
        ShowDamage number = shown.Find(one => one.Exists() && one.IsOf(victim, isByOthers))
            ?? Spawn(victim, isByOthers, pos, new Vector3(side, up, 0f));
        (float scale, Color color) =
            isByOthers ? (ScaleOthers, colorOthers)
            : crit ? (scaleCrit, colorCrit)
            : (1f, colorNormal);
        // The number takes the new colour only if the scale is no smaller than its present one: a
        // critical hit's look outlasts normal hits that follow.
        number.Add(damage + around, scale, color);
    }

    public void Despawn(ShowDamage showDamage) => pool.Despawn(showDamage.Object);

    protected override void Created() => pool = ObjectPool.Named("ShowDamage");

    protected override void Step()
    {
        // Backwards, since RemoveAt moves the later ones down. Destroyed numbers are only
        // forgotten, not given to the pool.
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
        Label text = number.Add<Label>(label =>
        {
            label.Size = new Vector2(80f, 22f);
            label.Style = TypeScale.Figure;
            label.Fit = TextFit.Free;
            label.Align = TextAlign.Centre;
            label.Backing = TextBacking.Outline;
        });
        number.Add<ShowDamage>(made => made.textMesh = text);
        return number;
    }

    private ShowDamage Spawn(SceneObject? victim, bool isByOthers, Vector3 place, Vector3 velocity)
    {
        ShowDamage number = pool.Spawn(Number, Object)!.Get<ShowDamage>()!;
        // Clears the old total but not the old age. Add has to follow before the next Step, or a
        // reused number would still count as over and be taken back.
        number.Init(victim, isByOthers, place, velocity);
        shown.Add(number);
        return number;
    }
}
