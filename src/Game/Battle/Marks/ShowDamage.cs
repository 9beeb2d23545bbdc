using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Core;

namespace SableFen.Game.Battle.Marks;

/// <summary>
/// What one victim has lost, as a number that jumps out of the hit. It counts up while more hits follow, however many shoot, and
/// only then flies off.
/// </summary>
public sealed class ShowDamage : SceneFollower
{
    public const float timeHide = 0.7f;

    private const float CheckInterval = 0.05f;

    /// <summary>Seconds that it stands still for the next hit of a quick gun.</summary>
    private const float Rest = 0.13f;

    /// <summary>Turns a speed into metres of the interface, and what pulls it down again.</summary>
    private const float Flight = 0.09f,
        Weight = 22f;

    /// <summary>Units between the hit and the number's near edge: it never covers what the player aims at.</summary>
    private const float BesideHit = 24f;

    internal Label textMesh = null!;
    private SceneObject? victim;
    private bool isByOthers;
    private Vector3 place,
        velocity;
    private int total;
    private float scale,
        counter,
        timeUpdate;

    private Vector3 Hit => place + (victim?.Position ?? default);

    /// <summary>Over before it began: in the pool.</summary>
    internal bool IsOver => counter >= timeHide;

    internal override MarkRank Rank => MarkRank.Damage;

    internal override (Vector3 Face, Vector3 Chest)? Rival => isByOthers ? (Hit, Hit) : null;

    internal override Area Ink => textMesh.TextBounds;

    /// <param name="victim">Moves the number with him; without one it stays at the place.</param>
    /// <param name="isByOthers">The player has no part in it.</param>
    public void Init(SceneObject? victim, bool isByOthers, Vector3 place, Vector3 velocity)
    {
        (this.victim, this.isByOthers) = (victim, isByOthers);
        this.place = victim.Exists() ? place - victim.Position : place;
        this.velocity = velocity;
        total = 0;
        scale = 0f;
    }

    public void Add(int damage, float scale, Color color)
    {
        total = (int)Math.Min((long)total + damage, int.MaxValue);
        textMesh.Text = VUtil.GetStringDamage(total);
        if (scale >= this.scale)
        {
            (this.scale, textMesh.Color) = (scale, color);
        }

        counter = timeUpdate = 0f;
        Look();
    }

    internal bool IsOf(SceneObject? somebody, bool isByOthers) =>
        somebody != null && somebody == victim && isByOthers == this.isByOthers && !IsOver;

    internal override Vector3? PlaceFor(Camera camera)
    {
        float flown = MathF.Max(0f, counter - Rest),
            aside = BesideHit + textMesh.TextWidth * scale / 2f;
        return SceneMark.OnScreen(camera, Hit)
            + new Vector3(MathF.Sign(velocity.X) * aside / Display.UnitsPerMetre, 0f, 0f)
            + Flight * (velocity * flown + new Vector3(0f, -Weight / 2f * flown * flown, 0f));
    }

    /// <summary>In the pool it would keep him, and the whole place that he died in.</summary>
    protected override void Disabled()
    {
        base.Disabled();
        victim = null;
    }

    protected override void Step()
    {
        // Whoever is gone leaves the number where he was.
        if (victim != null && !(victim.Exists() && victim.ActiveInScene))
        {
            (place, victim) = (place + victim.Position, null);
        }

        counter += Clock.Delta;
        timeUpdate += Clock.Delta;
        if (timeUpdate >= CheckInterval)
        {
            timeUpdate = 0f;
            Look();
        }
    }

    private void Look()
    {
        float share = Math.Clamp(counter / timeHide, 0f, 1f);
        float size = scale * (1f + 0.35f * MathF.Exp(-share * 12f));
        Object.LocalScale = new Vector3(size, size, 1f);
        textMesh.Alpha = Math.Clamp((1f - share) * 3f, 0f, 1f);
    }
}
