/*
 * Assembles the shared parts of a giant's template: the constructor builds the root, figure,
 * armour and end effects, and the other methods add what differs from boss to boss. Measures are
 * multiplied by rig.Size on the way in. Zombie.Seen collects the figure and the lights, which
 * ZombieGiant shows and hides together. AddCapsules belongs before Widen for bones that get their
 * collider from it.
 */
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Creatures;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Fx.Looks;
using SableFen.Game.Fx.Sequences;
using SableFen.Game.Zombies.Hits;
using SableFen.Game.Zombies.Limbs;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>Builds what the templates of two-legged bosses have in common. Places and radii are at the size of a man.</summary>
internal sealed class GiantTemplate<T>
    where T : ZombieGiant, new()
{
    private readonly GiantRig rig;

    public GiantTemplate(ZombieKind kind, Giant giant, AnimatorPlan controller, float blastAfter)
    {
        rig = giant.Rig;
        Root = new SceneObject(kind.Path) { Tag = "Zombie", Layer = GlobalLayers.Zombie };
        Armature = Root.Add<Armature>(added => added.Skeleton = rig.Shared);
        Root.Add<Animator>(animator => animator.Plan = controller);
        Root.Add<Body>(body => body.IsKinematic = true);
        Root.Add<BoxCollider>(box =>
        {
            // At a rig.Size of 2 the box is 3.6 high with its centre at 1.8, so it still stands on
            // the ground.
            box.Centre = new Vector3(0f, 0.9f, 0.05f) * rig.Size;
            box.Size = new Vector3(1.2f, 1.8f, 1f) * rig.Size;
            box.IsTrigger = true;
        });
        var figure = new SceneObject(kind.MeshPrefix, Root) { Layer = Root.Layer };
        SceneObject armour = null!;
        // Wear dresses the figure and returns the armour's object, which ArmourPieces needs
        // further down; this callback must have run by then.
        figure.Add<SkinnedRenderer>(renderer => armour = giant.Wear(renderer, Armature));
        // The figure has to be the first entry in Seen, because ZombieGiant.ShowModel takes
        // Seen[0] as the skinned mesh.
        Zombie = Root.Add<T>(added => added.Seen.Add(figure));
        Zombie.zombieSbApEffControl = Root.Add<ZombieSbApEffControl>(effects => effects.zombie = Zombie);
        Root.Add<HitFlinch>(jolt => jolt.Weight = 3.5f * rig.Size);
        Root.Add<Footfalls>(falls =>
        {
            falls.StepSound = $"Sound/Bosses/{kind.Name}Step";
            falls.BlowSound = $"Sound/Bosses/{kind.Name}Blow";
        });
        Root.Add<ArmourPieces>(pieces =>
        {
            pieces.zombie = Zombie;
            pieces.Pieces = armour;
            pieces.Effect = GiantEffects.ArmourOff(kind.Name);
            pieces.Sound = $"Sound/Bosses/{kind.Name}ArmourOff";
        });
        Root.Add<SC_EF_LoadEF_01>(end =>
        {
            end.Effect1 = GiantEffects.End(kind.Name);
            end.DelayEffect1 = blastAfter;
            end.PosEffect1 = new SceneObject("Blast", Root) { LocalPosition = new Vector3(0f, 0.3f, 0f) };
            end.VanishesInEffect = false;
            end.LeaveRemains(Root);
        });
    }

    public SceneObject Root { get; }

    public Armature Armature { get; }

    public T Zombie { get; }

    public void AddCapsules(float head, float body, float arm, float leg)
    {
        FastCollider.AddCapsules(Root, sizes =>
        {
            sizes.radiusHead = head * rig.Size;
            sizes.radiusBody = body * rig.Size;
            sizes.radiusArm = arm * rig.Size;
            sizes.radiusLeg = leg * rig.Size;
        });
        // Looked up here and not in the constructor, since the head has its collider only once the
        // capsules are added.
        Zombie.headCollider = Armature.ObjectOn(Bip.Head).Get<FastCollider>();
    }

    /// <summary>One more capsule on a bone that takes shots already, as it lies in the bind pose.</summary>
    public void Widen(string bone, Vector3 from, Vector3 to, float radius)
    {
        // The points are given in model space. Taking away the bone's place, scaling, and turning
        // by the inverse of its rotation brings them into the bone's own frame: at size 2, a point
        // 0.1 from the bone ends up 0.2 from it. The bone must already have a FastCollider, or the
        // last line throws.
        SceneObject holder = Armature.ObjectOn(bone);
        Quaternion inverse = Quaternion.Conjugate(rig.Model[bone].Rotation);
        var node = new FastColliderNode();
        node.Init($"Node {bone}", holder);
        node.firstPt = Vector3.Transform((from - rig[bone]) * rig.Size, inverse);
        node.lastPt = Vector3.Transform((to - rig[bone]) * rig.Size, inverse);
        node.radius = radius * rig.Size;
        holder.Get<FastCollider>()!.colliderNodes.Add(node);
    }

    /// <summary>What shows him in the dark.</summary>
    public void AddLight(string bone, Vector3 place, Color color, float halo)
    {
        SceneObject socket = rig.Socket(Armature, "Light", bone, place);
        socket.Add<PointLight>(light =>
        {
            light.Color = color;
            light.Halo = halo;
            light.ClampDistance = 0.5f * rig.Size;
        });
        // Listed in Seen so that the light goes out with the figure after the blast and comes back
        // with it in ShowModel.
        Zombie.Seen.Add(socket);
    }

    /// <summary>
    /// The glints sit 0.03 further along Z than the eyes, before scaling, which makes 0.06 at size
    /// 2.
    /// </summary>
    public void AddEyes(Func<Side, Vector3> eye, Color color) =>
        EyeGlints.AddTo(Armature, Zombie, side => (eye(side) + Vector3.UnitZ * 0.03f) * rig.Size, 0.05f * rig.Size, color);

    public void AddWeakMark(string name, float radius)
    {
        // The zombie keeps the mark, which stays hidden until something switches it on.
        SceneObject mark = Zombie.weak_indicator = ThrownTemplates.AddMark(Root, radius * rig.Size);
        mark.Name = name;
        mark.Active = false;
    }
}
