/*
 * Pictures zombies that lose limbs, fall, dissolve or suffer abilities, along with the things they
 * throw. Nearly every scene rests on Stand, which builds a body frozen at one moment of a clip
 * with the given parts missing; Tear adds a flying limb to it and Kill turns it into a ragdoll.
 * Draw takes the picture and checks that more than the bare stage is seen. Simulated time passes
 * after the build, so a scene's delay decides how far limbs, falls and effects have come.
 */
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Motion;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Hits;
using SableFen.Game.Zombies.Limbs;

namespace SableFen.Pictures;

/// <summary>Bodies that come apart and bodies that fall.</summary>
public sealed class LimbTests
{
    [PictureFact]
    public void Losses()
    {
        Draw("limbs", () =>
        {
            StudioLight.Build(4.2f, 0.85f);
            Stand(0, new Vector3(-1.2f, 0, 0), 155, "AttackLeftHandDown", 0.2f, ModelStatus.RightHand);
            Stand(1, new Vector3(-0.1f, 0, 0.3f), 180, "Idle", 0.5f, ModelStatus.LeftHand_Head);
            Stand(2, new Vector3(1.0f, 0, -0.4f), 215, "CrawlMove", 0.3f, ModelStatus.Legs);
        });
    }

    /// <summary>Of those who are drawn as a mirror shows them, too, the arm that was shot off is missing.</summary>
    [PictureFact]
    public void Losses_of_the_mirrored()
    {
        // Takes whichever mirrored body comes first in the list; with none there, First throws and
        // the test fails.
        WalkerBody person = Walkers.Everybody(WalkerKind.Homeless).First(one => one.IsMirrored);
        Screenshot shot = Studio.Shot("limbs-mirrored", () =>
        {
            StudioLight.Build(2.6f, 1.05f);
            Stand(person, Vector3.Zero, 180, "Idle", 0.5f, ModelStatus.RightHand);
        });
        // Share of an area's pixels where red and blue differ by more than 0.1. Grey has equal
        // channels and is not counted, so this measures coloured clothing and skin against the
        // stage.
        double Dressed(double left, double right) =>
            shot.Share(left, 0.35, right, 0.6, color => MathF.Max(color.R, color.B) - MathF.Min(color.R, color.B) > 0.1f);
        // He faces the viewer, so his right arm is on the left of the picture. The two areas
        // mirror each other about the middle at 0.5.
        double torn = Dressed(0.3, 0.46),
            whole = Dressed(0.54, 0.7);
        // Compares the sides with each other instead of with a fixed share: if 0.20 of his left is
        // covered, his right must stay below 0.14.
        Assert.True(torn < whole * 0.7, $"{torn:F3} of his right is covered, {whole:F3} of his left");
    }

    /// <summary>A moment after the shots. It is his own head that flies, though others have one for his body.</summary>
    [PictureFact]
    public void Limbs_fly()
    {
        // Looked up by name, as the position in the list is what Tear and Stand expect; it has to
        // come from the same list of homeless walkers.
        int fishmonger = Walkers.Of(WalkerKind.Homeless).Index().First(one => one.Item.Look.Name == "Fishmonger").Index;
        Draw(
            "torn",
            () =>
            {
                StudioLight.Build(4.4f, 1.0f);
                Tear(0, -1.1f, "Zombies/ZombiePartAsset/Homeless/Zombie_0001_HandR_Mesh_01", ModelStatus.RightHand);
                Tear(fishmonger, 0, "Zombies/ZombiePartAsset/Homeless/Zombie_0001_Head_Mesh_01", ModelStatus.Head);
                Tear(5, 1.1f, "Zombies/ZombiePartAsset/Homeless/Zombie_0001_LegL_Mesh_01", ModelStatus.LeftLeg);
            },
            0.22f
        );
    }

    /// <summary>
    /// Stands a zombie without the limb, then fits the loose limb to that zombie's bones, so the
    /// body must be posed first. The sideways speed grows with x: at -1.1 it is -0.88, so the outer
    /// limbs fly away from the middle one, which goes straight up and forward.
    /// </summary>
    private static void Tear(int look, float x, string limb, ModelStatus lost)
    {
        SceneObject zombie = Stand(look, new Vector3(x, 0, 0), 180, "MoveWalk", 0.3f, lost),
            torn = Templates.Create(limb)!;
        torn.Get<DropPart>()!.MapToParentBones(zombie);
        torn.Get<Body>()!.Velocity = new Vector3(x * 0.8f, 2f, -0.6f);
    }

    [PictureFact]
    public void Stumps_from_near()
    {
        Draw("stumps", () =>
        {
            StudioLight.Build(2.0f, 1.25f);
            Stand(0, new Vector3(-0.55f, 0, 0), 130, "AttackRightHandDown", 0.3f, ModelStatus.RightHand);
            Stand(3, new Vector3(0.05f, 0, 0), 200, "Idle", 0.5f, ModelStatus.Head);
            // A crawling body lies low, so it is lifted by 0.75 to come into this close view.
            Stand(5, new Vector3(0.6f, 0.75f, 0), 10, "CrawlMove", 0.3f, ModelStatus.Legs);
        });
    }

    /// <summary>Cloth stays together between their legs, and a stump shows under a torn hem.</summary>
    [PictureFact]
    public void Frocks_of_those_who_crawl()
    {
        (ModelStatus Lost, string Look)[] crawlers =
        [
            (ModelStatus.LeftLeg, "Landlady"),
            (ModelStatus.RightLeg, "Waitress"),
            (ModelStatus.Legs, "Widow"),
        ];
        (Screenshot high, Screenshot low) = Studio.BothQualities("frocks", () =>
        {
            Camera camera = StudioLight.Build(3f, 0f);
            // The camera moves behind the crawlers, who face the other way, and looks down on
            // them. From there positive x is on the left, so counting x down from 1.2 puts them
            // from left to right in the order of the list.
            camera.Object.LocalPosition = new Vector3(0f, 1.9f, 3.2f);
            camera.Object.LookAt(Vector3.Zero);
            foreach ((int i, (ModelStatus lost, string look)) in crawlers.Index())
            {
                WalkerBody person = Walkers.Of(WalkerKind.Homeless).First(body => body.Look.Name == look);
                Stand(person, new Vector3(1.2f - i * 1.2f, 0f, 0f), 180f, "CrawlMove", 0.3f + i * 0.2f, lost);
            }
        });
        Assert.All([high, low], shot => Assert.True(shot.Contrast > 0.06, $"{shot.Contrast:F3}"));
    }

    /// <summary>What flies off, with its torn end towards the player.</summary>
    [PictureFact]
    public void Torn_ends_from_near()
    {
        Draw("torn-ends", () =>
        {
            StudioLight.Build(1.3f, 1.2f);
            (string Limb, ModelStatus Lost, Vector3 Place, Vector3 Angles)[] limbs =
            [
                ("HandR", ModelStatus.RightHand, new(-0.35f, 1.3f, 0f), new(0f, 60f, 0f)),
                ("HandL", ModelStatus.LeftHand, new(0.35f, 1.3f, 0f), new(0f, -60f, 0f)),
                ("LegL", ModelStatus.LeftLeg, new(0f, 1.25f, 0.1f), new(-60f, 20f, 0f)),
            ];
            foreach ((int i, (string limb, ModelStatus lost, Vector3 place, Vector3 angles)) in limbs.Index())
            {
                // The zombie stands far behind the camera; it is needed for its bones, not for the
                // picture.
                SceneObject zombie = Stand(i * 2, new Vector3(0, 0, -9), 180, "Idle", 0.3f, lost),
                    torn = Templates.Create($"Zombies/ZombiePartAsset/Homeless/Zombie_0001_{limb}_Mesh_01")!;
                torn.Get<DropPart>()!.MapToParentBones(zombie);
                // Without its body the limb is no longer moved by physics and stays where it is
                // put.
                torn.Get<Body>()!.Remove();
                Quaternion turned = Angles.ToRotation(angles);
                // Sets the limb so that its stump, not its origin, lies at the chosen place: the
                // stump's turned offset is taken off. Unturned and with a stump 0.1 above the
                // origin, the limb would sit 0.1 below the place.
                torn.SetPose(place - Vector3.Transform(torn.Child("Stump")!.LocalPosition, turned), turned);
            }
        });
    }

    [PictureFact]
    public void Three_falls()
    {
        // Built afresh for each of the three pictures, which show the same falls after 0.25, 0.7
        // and 4 seconds.
        void Build()
        {
            SceneObject cameraObject = StudioLight.Build(5.2f, 0.3f).Object;
            cameraObject.Position = new Vector3(0, 2.9f, -4.3f);
            cameraObject.LookAt(new Vector3(0, 0.35f, 0.5f));
            AddGround();
            Kill(0, new Vector3(-1.7f, 0, 0), 170, "MoveWalk", new Vector3(0.1f, 0, 1), 1.3f, 3000);
            Kill(1, new Vector3(0, 0, 0), 180, "AttackRightHandDown", new Vector3(-0.5f, 0, 1), 1.65f, 2000);
            Kill(4, new Vector3(1.7f, 0, 0), 195, "MoveRun", new Vector3(0.2f, -0.2f, 1), 0.6f, 4500);
        }

        Draw("falls-1", Build, 0.25f);
        Draw("falls-2", Build, 0.7f);
        Draw("falls-3", Build, 4f);
    }

    [PictureFact]
    public void Abilities()
    {
        void Build()
        {
            StudioLight.Build(4.2f, 0.95f);
            foreach (
                (Skill_Type skill, float x, int look) in ((Skill_Type, float, int)[])
                    [(Skill_Type.Fire, -1.2f, 0), (Skill_Type.Ice, 0, 3), (Skill_Type.Lightning, 1.2f, 1)]
            )
            {
                SceneObject zombie = Stand(look, new Vector3(x, 0, 0), 180 + x * 15, "MoveWalk", 0.4f, ModelStatus.Full);
                Victim victim = zombie.Add<Victim>();
                // The capsules must exist before the victim refreshes its list of colliders.
                FastCollider.AddCapsules(zombie);
                victim.RefreshFastColliders();
                zombie.Add<ZombieSbApEffControl>(effects => effects.zombie = victim);
                // The effect is not started here but in the trigger's first step, when the
                // components added above have begun.
                zombie.Add<AbilityTrigger>(struck => struck.Skill = skill);
            }
        }

        (Screenshot high, Screenshot low) = Studio.BothQualities("abilities", Build, 1f);
        Assert.All([high, low], shot => Assert.True(shot.Contrast > 0.06, $"{shot.Contrast:F3}"));
    }

    /// <summary>Three moments of a dissolving body.</summary>
    [PictureFact]
    public void Dissolving()
    {
        Draw(
            "dissolve",
            () =>
            {
                StudioLight.Build(4.2f, 0.95f);
                for (int i = 0; i < 3; i++)
                {
                    SceneObject zombie = Stand(i * 2, new Vector3(i * 1.2f - 1.2f, 0, 0), 180, "Idle", 0.4f, ModelStatus.Full);
                    Victim victim = zombie.Add<Victim>();
                    // Takes the first child that is switched on and has a skin, passing over
                    // meshes that are switched off.
                    victim.skinnedMesh = [zombie.Children.First(child => child.Active && child.Get<SkinnedRenderer>() != null)];
                    zombie
                        .Add<ZombieDissolve>(fading =>
                            (fading.zombieRoot, fading.m_fDestruktionSpeed) = (victim, 0.175f * (i + 0.5f))
                        )
                        .Dissolve();
                }
            },
            1f
        );
    }

    [PictureFact]
    public void Missiles()
    {
        Draw(
            "missiles",
            () =>
            {
                StudioLight.Build(2.6f, 0.7f);
                float x = -1.0f;
                foreach (string path in (string[])[ThrownTemplates.Flask, ThrownTemplates.VenomClot, ThrownTemplates.Stone])
                {
                    SceneObject thing = Templates.Create(path)!;
                    thing.Position = new Vector3(x, 0.7f, 0);
                    thing.Get<OBThrowByZombie>()!.ZombieThrow();
                    x += 1.0f;
                }
            },
            0.1f
        );
    }

    /// <summary>The bare grey stage comes to 0.05.</summary>
    private static void Draw(string name, Action build, float seconds = 0f)
    {
        Screenshot shot = Studio.Shot(name, build, seconds);
        Assert.True(shot.Contrast > 0.06, $"{name}: {shot.Contrast:F3}");
    }

    /// <summary>Shows an ability once everything has begun.</summary>
    private sealed class AbilityTrigger : Component
    {
        public Skill_Type Skill;

        protected override void Step()
        {
            Object.Get<ZombieSbApEffControl>()!.skilltype = Skill;
            Object.Get<ZombieSbApEffControl>()!.ActiveEffect(Skill);
            // Switches itself off after one step, so the effect is not started again in the next.
            On = false;
        }
    }

    private static void Kill(int look, Vector3 place, float yaw, string clip, Vector3 direction, float height, float force)
    {
        SceneObject zombie = Stand(look, place, yaw, clip, 0.3f, ModelStatus.Full);
        // The clip player would go on setting the bones and fight the ragdoll, so it stops first;
        // the fall begins from the pose it left.
        zombie.Get<ClipPlayer>()!.On = false;
        var ragdoll = new ZombieRagdoll(zombie.Add<Victim>(), RagdollBoneType.HumanBone);
        ragdoll.CreateRagdoll();
        var push = new RagdollEffect();
        // The direction is brought to length one, so the force alone sets the strength: (0.1, 0,
        // 1) with 3000 gives about (299, 0, 2985). The height is where on the body the push lands.
        push.SetForceEffect(Vector3.Normalize(direction) * force, place + new Vector3(0, height, 0));
        ragdoll.ApplyRagdollEffect(push);
    }

    private static SceneObject Stand(int look, Vector3 place, float yaw, string clip, float time, ModelStatus lost) =>
        Stand(Walkers.Of(WalkerKind.Homeless)[look], place, yaw, clip, time, lost);

    /// <summary>
    /// Builds one frozen body: skeleton, clip, skin, then the mesh without the lost parts. A full
    /// body takes the same path, with Full as its loss.
    /// </summary>
    private static SceneObject Stand(WalkerBody person, Vector3 place, float yaw, string clip, float time, ModelStatus lost)
    {
        var zombie = new SceneObject("Zombie") { LocalPosition = place, LocalAngles = new Vector3(0, yaw, 0) };
        zombie.Add<Armature>(armature => armature.Skeleton = HumanSkeleton.Shared);
        ClipPlayer player = zombie.Add<ClipPlayer>();
        // A clip name that is not found falls back to Idle without failing, so a misspelt one
        // shows up merely as a wrong pose.
        player.Add(WalkerClips.Find(clip) ?? WalkerClips.Find("Idle")!, "clip");
        player.Play("clip");
        player["clip"]!.Time = time;
        // At speed 0 the clip stays at the given time, however long the scene runs.
        player["clip"]!.Speed = 0;
        var skin = new SceneObject("ZM_Cutoff_0000_H", zombie);
        skin.Add<SkinnedRenderer>();
        MeshDynamicCutting cutting = skin.Add<MeshDynamicCutting>(created => created.OrigenalName = "ZM_Cutoff_0000_H");
        cutting.Wear(person);
        cutting.GenerateMeshes(ZombieModel.Homeless);
        cutting.GenerateMissingMesh((int)lost).Active = true;
        // Poses the bones at once instead of at the next step, because Tear and Kill use them as
        // soon as this returns.
        player.SampleNow();
        return zombie;
    }

    private static void AddGround()
    {
        // The box is one unit thick and centred half a unit down, so its top lies at height 0,
        // where the bodies stand.
        new SceneObject("Ground")
        {
            LocalPosition = new Vector3(0, -0.5f, 0),
            LocalScale = new Vector3(40, 1, 40),
            Layer = GlobalLayers.Ground,
        }.Add<BoxCollider>();
        GlobalLayers.SetLayerCollisions();
    }

    /// <summary>
    /// The least that counts as a zombie, for components that require one; no pool or battle stands
    /// behind it.
    /// </summary>
    private sealed class Victim : ZombieBase
    {
        public override ZombieModel ZOMBIE_TYPE => ZombieModel.Homeless;
    }
}
