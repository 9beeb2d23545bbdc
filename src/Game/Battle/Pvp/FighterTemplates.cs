/*
 * Builds the templates of a fighter, of his shot's effect and of a mark, and prepares the models
 * while a battle loads. A fighter is a root with the BattlePlayer and a capsule; below it,
 * "Display" carries the figure and the components that listen to its animation. The hit pieces sit
 * on the bones and so move with the pose. The loading steps do their work only for battles between
 * players.
 */
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Effects;
using SableFen.Art.Fighters;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Fx;
using SableFen.Game.Fx.Looks;
using SableFen.Game.Zombies.Hits;

namespace SableFen.Game.Battle.Pvp;

/// <summary>Fighters, and what hangs on them.</summary>
internal static class FighterTemplates
{
    public const string Fighter = "BattlePlayer",
        ShotEffect = "Effects/PVP_Effect",
        MoveIcon = "RunSpritePool",
        UnfocusMark = "EffUnFocusPool";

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
        // The centre lies at half the height, so the capsule stands on the root's origin: from 0
        // to 1.8.
        root.Add<CapsuleCollider>(form =>
        {
            form.Radius = 0.4f;
            form.Height = 1.8f;
            form.Centre = new Vector3(0f, 0.9f, 0f);
        });
        var view = new SceneObject("Display", root) { Layer = root.Layer };
        FighterModel model = FighterModel.Build(view);
        // It must hang below the root, since it looks upwards for its BattlePlayer.
        view.Add<BattlePlayerEvent>();
        AddPieces(model.Armature);
        BattlePlayer fighter = root.Add<BattlePlayer>(made =>
        {
            made.view = view;
            made.anim = model.Animator;
            made.skin = model.Skin;
            made.Reflexes = model.Reflexes;
            made.allGunContainer = model.Guns;
            made.gunDirection = model.GunDirection;
            made.grenadePos = model.GrenadePos;
            made.shield = model.Shield;
        });
        // Added after the fighter, which it needs, and to the view, because it listens to the
        // Animator on its own object.
        view.Add<BattlePlayerStateMachine>(machine => machine.player = fighter);
        return root;
    }

    /// <summary>Before the match, so that its shader is compiled with the others. No other battle needs that.</summary>
    [LoadingStep(typeof(BattleLoading), 80)]
    private static void LayFocusMark()
    {
        if (VSystem.instance.isInPvpBattle())
        {
            FighterMarks.Focus(ParticleEffects.instance.effect_Focus_PvP);
        }
    }

    /// <summary>Without a window nobody sees them.</summary>
    [LoadingStep(typeof(BattleLoading), 80)]
    private static IEnumerator<Wait>? PrepareModels()
    {
        // Null means that this step has nothing to wait for.
        if (!VSystem.instance.isInPvpBattle() || Run.Current.Settings.Headless)
        {
            return null;
        }

        // The name is settled before the work is handed over, so the work itself only uses a
        // finished string.
        string covers = PVPObstacleMng.GetObstacleName();
        return Loading.Beside(() =>
        {
            FighterModel.Prepare();
            Templates.Prepare(covers);
        });
    }

    /// <summary>
    /// Gives eleven bones a collider each: head, chest and pelvis, then four on either side. No
    /// bone starts two pieces, so no carrier gets a second collider.
    /// </summary>
    private static void AddPieces(Armature bones)
    {
        foreach ((string bone, string next, float radius, PlayerPartEnum part) in pieces)
        {
            SkeletonBone from = bones.Skeleton[bone];
            SceneObject carrier = bones.ObjectOn(bone);
            // The far end is kept in the bone's own axes, so that it turns with the bone. The step
            // to the next joint is therefore turned back by the bone's rotation. For a bone turned
            // 90 degrees about Z whose next joint lies at (0, 0.3, 0) from it, lastPt becomes
            // (0.3, 0, 0).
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
            // On the same object as the collider, so that whoever finds the piece can tell a head
            // from a body.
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

    [Template(UnfocusMark)]
    private static SceneObject BuildUnfocusMark()
    {
        var root = new SceneObject(UnfocusMark);
        FighterMarks.Unfocus(root);
        return root;
    }
}
