/*
 * Builds the hats, shields and event pieces that zombies wear, one template method for each path.
 * Hat and Shield pick a design through a LookDeal, show its mesh, lay the capsules that take
 * shots, and add a box that stays off while the piece is worn. Equipment, or ShieldEquipment for a
 * shield, gets hold of that box and switches it on when the piece falls. Event pieces are built
 * without a mesh, since their look comes from the event.
 */
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Equipment;
using SableFen.Art.Motion;
using SableFen.Art.Surfaces;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Zombies.Hits;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Game.Zombies;

/// <summary>Hats and shields as things: what they look like, how hard shots meet them, and how they fall.</summary>
internal static class EquipmentTemplates
{
    // Upright on a standing head, whatever the axes of its bone.
    private static readonly Quaternion onHead = Quaternion.Conjugate(HumanSkeleton.Shared[Bip.Head].Rotation);

    /// <summary>
    /// Static fields are initialised in the order they are written, and flat is derived from this
    /// one, so this one must stay above it.
    /// </summary>
    private static readonly Material surface = Patterns.Painted(3.2f).With("cloth", Color.White);

    /// <summary>Rim light is for round things: on a flat board that lies there, it would cover the colour from edge to edge.</summary>
    private static readonly Material flat = surface.With("outline", 0f);

    /// <summary>
    /// Each deal is sized by the list it is used with, and its answer indexes that list directly. A
    /// template must pass the two as a pair, or the index could run past the end.
    /// </summary>
    private static readonly LookDeal souwesters = new(Hats.Souwesters.Count),
        stokers = new(Hats.Stokers.Count),
        constables = new(Hats.Constables.Count),
        riots = new(ShieldDesign.Riots.Count),
        covers = new(HatchCovers.All.Count);

    /// <summary>
    /// Worked out when the first shield is built and then shared, because it takes a whole skeleton
    /// pose to find.
    /// </summary>
    private static readonly Lazy<Quaternion> inHand = new(FindHold);

    [Template(VDefine.Hat_Equip_Path + "Hat_Souwester_001")]
    private static SceneObject Souwester() => Hat(Hats.Souwesters, souwesters);

    [Template(VDefine.Hat_Equip_Path + "Hat_Stoker_001")]
    private static SceneObject Stoker() => Hat(Hats.Stokers, stokers);

    [Template(VDefine.Hat_Equip_Path + "Hat_Constable_001")]
    private static SceneObject Constable() => Hat(Hats.Constables, constables);

    [Template(VDefine.Shield_Equip_Path + "Shield_Riot_001")]
    private static SceneObject Riot() => Shield(ShieldDesign.Riots, riots);

    [Template(VDefine.Shield_Equip_Path + "Shield_HatchCover_001")]
    private static SceneObject HatchCover() => Shield(HatchCovers.All, covers);

    /// <summary>The event's bundle and tables say what it looks like, and where it sits on each kind.</summary>
    [Template(VDefine.Event_Equip_Template_Path)]
    private static SceneObject EventItem()
    {
        SceneObject item = New("EventItem", onHead);
        // Equipment.FallFrom takes the first child of both the worn and the falling piece and
        // copies mesh, material, pose and box between them. Look must stay the first child and
        // keep its renderer and box collider.
        var look = new SceneObject("Look", item) { Layer = GlobalLayers.Equipment };
        look.Add<MeshRenderer>(renderer => (renderer.Material, renderer.CastsShadow) = (surface, false));
        BoxCollider form = Solid(look, Vector3.Zero, new Vector3(0.3f));
        // Equipment.Init leaves these values alone for a pumpkin or Noel hat that has no row in
        // the table. With 1 health, a hit of 1 leaves 0, which is below 1, and the piece falls.
        item.Add<Equipment>(piece => (piece.rigidCollider, piece.curHP, piece.totalHp) = (form, 1, 1));
        return item;
    }

    /// <summary>A head that the event's tables and bundle bring.</summary>
    [Template(VDefine.Event_Head_Template_Path)]
    private static SceneObject EventHead()
    {
        // It gets neither Equipment nor a collider, so it has no health of its own and cannot be
        // shot off like a hat.
        SceneObject head = New("EventHead", onHead);
        var look = new SceneObject("Look", head) { Layer = GlobalLayers.Equipment };
        look.Add<MeshRenderer>(renderer => (renderer.Material, renderer.CastsShadow) = (surface, false));
        return head;
    }

    private static SceneObject Hat(IReadOnlyList<HatDesign> designs, LookDeal deal)
    {
        SceneObject hat = New("Hat", onHead);
        HatDesign design = designs[deal.For(hat)];
        hat.Name = design.Name;

        // The head inside throws the same shadow, and thin felt would catch its own.
        Show(hat, design.Mesh, surface, castsShadow: false);
        // Made relative to the head joint, where the hat hangs. Plain subtraction is enough
        // because onHead cancels the turn of the bone, which leaves the hat's axes parallel to the
        // body's.
        Vector3 crown = HeadShapes.At(0f, 0.05f, -0.01f) - HumanSkeleton.Shared[Bip.Head].Position;
        Receive(hat, ZombiePart.Hat, (crown, crown + Vector3.UnitY * 0.02f, 0.13f));

        // Wide and low, or it would come to rest on its brim.
        BoxCollider form = Solid(hat, crown + 0.015f * Vector3.UnitY, new Vector3(0.30f, 0.12f, 0.36f));
        hat.Add<Equipment>(piece => piece.rigidCollider = form);
        return hat;
    }

    private static SceneObject Shield(IReadOnlyList<ShieldDesign> designs, LookDeal deal)
    {
        SceneObject shield = New("Shield", Quaternion.Identity);
        ShieldDesign design = designs[deal.For(shield)];
        var board = new SceneObject("Board", shield) { Layer = GlobalLayers.Equipment, LocalRotation = inHand.Value };
        Show(board, design.Mesh, flat);
        const int Columns = 4;
        // This is half the width of a column, and also nearly its radius. With a half width of 0.4
        // it is 0.1: the capsules stand at -0.3, -0.1, 0.1 and 0.3 with radius 0.105, so
        // neighbours overlap a little and no shot slips between them.
        float thick = design.HalfSize.X / Columns;
        var capsules = new (Vector3, Vector3, float)[Columns];
        for (int i = 0; i < Columns; i++)
        {
            Vector3 middle = design.Middle + new Vector3((i * 2 + 1 - Columns) * thick, 0f, 0f);
            // Shortened by the radius, since the round ends add it again; otherwise the capsules
            // would stick out above and below the board.
            Vector3 reach = new(0f, design.HalfSize.Y - thick, 0f);
            capsules[i] = (middle - reach, middle + reach, thick * 1.05f);
        }

        FastCollider plate = Receive(board, ZombiePart.Shield, capsules);
        // A curved board reaches back by its sagitta, so the box grows by that depth and its
        // centre moves back by half of it. With 0.06 it spans from 0.08 behind the middle to 0.02
        // in front, and the front face stays where a flat board has it.
        Vector3 behind = design.Sagitta * Vector3.UnitZ;
        BoxCollider form = Solid(board, design.Middle - behind * 0.5f, new Vector3(design.HalfSize * 2f, 0.04f) + behind);
        shield.Add<ShieldEquipment>(piece =>
        {
            piece.rigidCollider = form;
            piece.fastColliders = [plate];
        });
        return shield;
    }

    private static SceneObject New(string name, Quaternion rotation) =>
        new(name) { Layer = GlobalLayers.Equipment, LocalRotation = rotation };

    private static void Show(SceneObject thing, Mesh mesh, Material material, bool castsShadow = true) =>
        thing.Add<MeshRenderer>(renderer =>
        {
            renderer.Mesh = mesh;
            renderer.Material = material;
            renderer.CastsShadow = castsShadow;
        });

    private static BoxCollider Solid(SceneObject thing, Vector3 centre, Vector3 size)
    {
        BoxCollider form = thing.Add<BoxCollider>(box =>
        {
            box.Centre = centre;
            box.Size = size;
        });
        // Off until Equipment.Fall makes the piece solid.
        form.On = false;
        return form;
    }

    /// <summary>
    /// Puts all capsules into one collider with a single receiver, so a shot at any of them counts
    /// for the same part. The points are in the space of the thing itself and move with it.
    /// </summary>
    private static FastCollider Receive(
        SceneObject thing,
        ZombiePart part,
        params (Vector3 From, Vector3 To, float Thick)[] capsules
    )
    {
        FastCollider plate = thing.Add<FastCollider>();
        foreach ((Vector3 from, Vector3 to, float thick) in capsules)
        {
            var node = new FastColliderNode();
            node.Init(part.ToString(), thing);
            node.firstPt = from;
            node.lastPt = to;
            node.radius = thick;
            plate.colliderNodes.Add(node);
        }

        thing.Add<ZombiePartDetectOnHit>(receiver => receiver.part = part);
        return plate;
    }

    /// <summary>Seen from the hand on guard, the board stands upright and faces ahead.</summary>
    private static Quaternion FindHold()
    {
        var pose = new SkeletonPose(HumanSkeleton.Shared);
        // Without the clip the pose stays as the skeleton gives it, and the hold is worked out
        // from that.
        if (WalkerClips.Find("ShieldIdle") is { } guard)
        {
            guard.Sample(0f, pose);
        }

        pose.Resolve();
        Quaternion hand = pose.RotationOf(HumanSkeleton.Shared.Index(Bip.Hand(Side.Right)));
        // The inverse of the hand's turn followed by the shield's own, so the three cancel out in
        // the first frame of the guard. It holds only if the shield hangs in the right hand with
        // ZombieEquipment.ShieldRotation; a change to either moves the board.
        return Quaternion.Conjugate(hand * ZombieEquipment.ShieldRotation);
    }
}
