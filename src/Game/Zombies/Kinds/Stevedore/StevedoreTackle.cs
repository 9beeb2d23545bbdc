using System.Numerics;
using SableFen.Art.Creatures;
using SableFen.Art.HardSurface;
using SableFen.Art.Thrown;
using SableFen.Engine;
using SableFen.Game.Zombies.Routes;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>
/// Carries the container between his hands, and moves the anchor: slung on his back, swung in his fist, or out on its chain.
/// No clip can do that, because he throws from any distance.
/// </summary>
public sealed class StevedoreTackle : Component
{
    private const int Lengths = 18;

    /// <summary>Metres from the anchor's middle to its ring, and short of the player's eyes that it stops.</summary>
    private const float Shank = 1.05f,
        Short = 1.6f;

    /// <summary>Seconds to haul it in, and to change between back and fist.</summary>
    private const float HaulTime = 0.6f,
        SwapTime = 0.2f;

    private readonly SceneObject[] chain = new SceneObject[Lengths];

    /// <summary>Shares of the way to the player, and from his back to his fist.</summary>
    private float paidOut,
        inFist;

    public ZombieSailor sailor = null!;
    public SceneObject Left = null!,
        Right = null!,
        Back = null!;

    protected override void Created()
    {
        for (int i = 0; i < Lengths; i++)
        {
            chain[i] = new SceneObject("Chain", Object) { Active = false };
            chain[i]
                .Add<MeshRenderer>(renderer =>
                {
                    renderer.Mesh = Ironmongery.Chain;
                    renderer.Material = HardMaterial.Outdoors;
                });
        }
    }

    protected override void LateStep()
    {
        if (!sailor.IsRunning || sailor.animator is not { } animator)
        {
            return;
        }

        sailor.containerRoot.Position = (Left.Position + Right.Position) / 2f;
        string state = animator.StateOf();
        float time = state is "Anchor1" or "Anchor2" ? animator.NormalizedTime() * StevedoreClips.All[state].Seconds : 0f;
        float seconds = Clock.Delta * animator.Speed;
        paidOut =
            time > StevedoreClips.AnchorThrown && sailor.obAnchor.isActive
                ? MathF.Min(
                    (time - StevedoreClips.AnchorThrown) / (StevedoreClips.AnchorArrives - StevedoreClips.AnchorThrown),
                    1f
                )
                : MathF.Max(paidOut - seconds / HaulTime, 0f);
        bool isHeld = paidOut > 0f || time is > StevedoreClips.AnchorTaken and < StevedoreClips.AnchorHauled;
        inFist = Math.Clamp(inFist + (isHeld ? seconds : -seconds) / SwapTime, 0f, 1f);
        PlaceAnchor(sailor.obAnchor.Object);
        PlaceChain(sailor.obAnchor.Object.Position + sailor.obAnchor.Object.Up * Shank);
    }

    private void PlaceAnchor(SceneObject anchor)
    {
        Vector3 position = Vector3.Lerp(Back.Position, Right.Position - Right.Up * Shank, inFist);
        Quaternion rotation = Quaternion.Slerp(Back.Rotation, Right.Rotation, inFist);
        if (paidOut > 0f)
        {
            Vector3 way = TargetPositionZombie.instance.getTarget().Position + Vector3.UnitY * 1.3f - position;
            float length = MathF.Max(way.Length(), Short);
            position +=
                way * (paidOut * (1f - Short / length)) + Vector3.UnitY * (MathF.Sin(paidOut * MathF.PI) * length * 0.07f);

            // Crown first, hanging enough to show its flukes.
            rotation = Quaternion.Slerp(
                rotation,
                Angles.LookRotation(way) * Angles.ToRotation(-35f, 0f, MathF.Sin(paidOut * 7f) * 18f),
                MathF.Min(paidOut * 6f, 1f)
            );
        }

        anchor.SetPose(position, rotation);
    }

    /// <summary>Laid from the anchor back to his fist, so that the links seem to run out through it.</summary>
    private void PlaceChain(Vector3 ring)
    {
        Vector3 way = Right.Position - ring;
        float length = paidOut > 0f ? way.Length() : 0f;
        for (int i = 0; i < Lengths; i++)
        {
            float from = i * Ironmongery.ChainLength;
            chain[i].Active = length - from > 0.1f;
            if (chain[i].Active)
            {
                chain[i].SetPose(ring + way * (from / length), Angles.LookRotation(way));
                chain[i].LocalScale = new Vector3(1f, 1f, MathF.Min((length - from) / Ironmongery.ChainLength, 1f));
            }
        }
    }
}
