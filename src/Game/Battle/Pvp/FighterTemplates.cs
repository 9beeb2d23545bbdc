using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Effects;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Player;
using SableFen.Game.Core;
using SableFen.Game.Fx;
using SableFen.Game.Fx.Looks;
using SableFen.Game.Zombies.Hits;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Game.Battle.Pvp;

/// <summary>Fighters, and what hangs on them.</summary>
internal static class FighterTemplates
{
    public const string Fighter = "BattlePlayer",
        ShotEffect = "Effects/PVP_Effect",
        MoveIcon = "RunSpritePool",
        UnfocusMark = "EffUnFocusPool",
        ChinaTown = "PvP_Positions_ChinaTown",
        Harbour = "PvP_Positions_Harbour";

    /// <summary>Hit pieces, from a joint to the next.</summary>
    private static readonly (string Bone, string Next, float Radius, PlayerPartEnum Part)[] pieces =
    [
        (Bip.Head, Bip.HeadNub, 0.12f, PlayerPartEnum.Head),
        (Bip.Spine2, Bip.Neck, 0.2f, PlayerPartEnum.Body),
        (Bip.Pelvis, Bip.Spine2, 0.18f, PlayerPartEnum.Body),
        .. Sides.Both.SelectMany(side =>
            new[]
            {
                (Bip.UpperArm(side), Bip.Forearm(side), 0.06f, PlayerPartEnum.Body),
                (Bip.Forearm(side), Bip.Hand(side), 0.05f, PlayerPartEnum.Body),
                (Bip.Thigh(side), Bip.Calf(side), 0.09f, PlayerPartEnum.Body),
                (Bip.Calf(side), Bip.Foot(side), 0.07f, PlayerPartEnum.Body),
            }
        ),
    ];

    [Template(Fighter)]
    private static SceneObject Build()
    {
        var root = new SceneObject(Fighter) { Layer = GlobalLayers.Zombie };
        root.Add<CapsuleCollider>(form =>
        {
            form.Radius = 0.4f;
            form.Height = 1.8f;
            form.Centre = new Vector3(0f, 0.9f, 0f);
        });
        var view = new SceneObject("Display", root);
        Armature bones = view.Add<Armature>(armature => armature.Skeleton = HumanSkeleton.Shared);
        Animator animator = view.Add<Animator>(added => added.Plan = FighterMotion.Plan);
        view.Add<BattlePlayerEvent>();
        AddPieces(bones);
        SceneObject hand = bones.ObjectOn(Bip.Hand(Side.Right));
        root.Add<BattlePlayer>(fighter =>
        {
            fighter.view = view;
            fighter.anim = animator;
            fighter.allGunContainer = new SceneObject("Guns", hand);
            fighter.gunDirection = new SceneObject("GunDirection", hand);
            fighter.grenadePos = bones.ObjectOn(Bip.Hand(Side.Left));
            fighter.shield = new SceneObject("Shield", root) { Active = false };
            view.Add<BattlePlayerStateMachine>(machine => machine.player = fighter);
        });
        return root;
    }

    private static void AddPieces(Armature bones)
    {
        foreach ((string bone, string next, float radius, PlayerPartEnum part) in pieces)
        {
            SkeletonBone from = bones.Skeleton[bone];
            SceneObject carrier = bones.ObjectOn(bone);
            carrier.Add<FastCollider>(piece =>
                piece.colliderNodes.Add(
                    new FastColliderNode
                    {
                        name = bone,
                        transform = carrier,
                        lastPt = Vector3.Transform(
                            bones.Skeleton[next].Position - from.Position,
                            Quaternion.Conjugate(from.Rotation)
                        ),
                        radius = radius,
                    }
                )
            );
            carrier.Add<PlayerPart>(marked => marked.part = part);
        }
    }

    [Template(ShotEffect)]
    private static SceneObject BuildShotEffect()
    {
        var root = new SceneObject("PVP_Effect");
        TracerEffects.Build("Trail", root);
        ParticlePresets.MuzzleFlash(root, 0.9f).Object.Name = "Flash";
        return root;
    }
}
