/*
 * Builds the player from code, for two templates that differ only in name, and the agent that
 * walks ahead of him. Build puts the controllers on the root and an animated rig below it; both
 * cameras, the gun and the grenade's origin hang on the view bone and so share its movement.
 * BuildGun and AddMuzzle fill the references that GunController works with. The gun's layer passes
 * down through Part and Ahead, which keeps its parts out of the scene camera and in the hands
 * camera.
 */
using System.Numerics;
using SableFen.Art.Effects;
using SableFen.Art.Weapons;
using SableFen.Engine;
using SableFen.Game.Fx;

namespace SableFen.Game.Battle.Player;

/// <summary>
/// The player: his eyes, and below them all that he holds. Hands and gun are drawn by a camera of their own, over the scene,
/// so that no wall cuts into them.
/// </summary>
internal static class PlayerTemplate
{
    /// <summary>Hands, gun and muzzle.</summary>
    public const int HandsLayer = 20;

    /// <summary>Heights of the two views in degrees. The scene's is narrow enough for faces to be seen across a street.</summary>
    public const float SceneView = 50,
        HandsView = 54;

    /// <summary>Degrees below the look at which a grenade leaves the hand: thrown straight ahead it comes down among those who are near.</summary>
    private const float GrenadeDip = 5;

    [Template("Prefab/Player/Player")]
    private static SceneObject Build() => Build("Player");

    [Template("Prefab/Player/PlayerAR")]
    private static SceneObject BuildAR() => Build("PlayerAR");

    /// <summary>Walks ahead of the player between stand points.</summary>
    [Template("Prefab/Player/Explorer_Player")]
    private static SceneObject BuildExplorer()
    {
        var explorer = new SceneObject("Explorer_Player");
        explorer.Add<NavAgent>(agent =>
        {
            agent.Radius = 0.35f;
            // Less than the 0.5 at which UpdatePlayerPos counts him as arrived, so the agent does
            // not halt by itself short of that mark.
            agent.StoppingDistance = 0.1f;
        });
        return explorer;
    }

    private static SceneObject Build(string name)
    {
        var root = new SceneObject(name);
        var player = root.Add<PlayerController>();
        player.armor = root.Add<ArmorController>();
        root.Add<InputManager>();
        player.lightningShow = LightningShow(root);

        var rig = new SceneObject("CameraRig", root);
        Armature bones = rig.Add<Armature>(armature => armature.Skeleton = ViewClips.Skeleton);
        player.cameraAnim = rig.Add<CameraAnim>();
        SceneObject view = bones.ObjectOn(ViewClips.View);
        var eye = new SceneObject("Main Camera", view);
        player.mainCamera = eye.Add<Camera>(camera =>
        {
            // 1 << 20 is the bit of the hands' layer; inverted, the mask holds all layers but that
            // one.
            camera.LayerMask = ~(1 << HandsLayer);
            camera.FieldOfView = SceneView;
        });
        Camera hands = new SceneObject("Hands Camera", view).Add<Camera>(camera =>
        {
            camera.LayerMask = 1 << HandsLayer;
            camera.Order = 1;
            // The colours of the scene stay as the background and only its depth is wiped, so
            // nothing drawn before can cover the hands. This needs the hands camera to draw
            // second, hence its Order of 1.
            camera.ClearMode = CameraClearMode.DepthOnly;
            camera.FieldOfView = HandsView;
            // Starts 2 cm from the eye, so that what is held close is not cut open by the near
            // plane.
            camera.Near = 0.02f;
            camera.Far = 12;
        });
        player.gun = BuildGun(view, root, eye);
        // If the rig already has a ClipPlayer, the gun shares it; a second one is not added.
        player.gun.CameraAnimationShake = rig.GetOrAdd<ClipPlayer>();
        player.gun.HandsCamera = hands;
        // Hangs on the root, not on the view bone: it turns with the look but does not follow the
        // sway of the rig. It stays hidden until it is made active.
        player.gun.directionLineForCrossbow = new SceneObject("DirectionLine", root)
        {
            LocalPosition = new Vector3(0, -0.02f, 0.5f),
            Active = false,
        };
        player.gun.directionLineForCrossbow.Add<DirectionLine>();
        player.gun.camIsPlaying = player.cameraAnim;
        // Pitch counts downwards in Angles.ToRotation, so the positive GrenadeDip tips the throw
        // below the look. As a child of the view bone it keeps that angle to the view wherever he
        // turns.
        player.grenadesPos = new SceneObject("GrenadesPos", view)
        {
            LocalPosition = new Vector3(0.02f, 0.2f, 0.95f),
            LocalRotation = Angles.ToRotation(GrenadeDip, 0f),
        };
        return root;
    }

    private static ParticleSystem LightningShow(SceneObject root)
    {
        ParticleSystem sparks = ParticlePresets.Glints(root, Color.FromBytes(150, 205, 255));
        sparks.Object.LocalPosition = new Vector3(0, -0.6f, 2);
        sparks.Box = new Vector3(3, 1, 2);
        sparks.Burst = 20;
        sparks.Rate = 60;
        sparks.Loops = true;
        return sparks;
    }

    private static GunController BuildGun(SceneObject view, SceneObject look, SceneObject eye)
    {
        // The layer is set by hand only here and must be there before the first Part, which copies
        // it from its parent.
        var root = new SceneObject("Gun", view) { Layer = HandsLayer };
        var gun = root.Add<GunController>();
        // The sway gets two objects: the root, which the look turns, and the eye, which the rig's
        // bones move as well.
        gun.Weight = root.Add<WeaponSway>(weight =>
        {
            weight.Look = look;
            weight.view = eye;
        });

        gun.handModel = Part(root, "Hand");
        GunModel.BuildHands(gun.handModel);
        // handMesh is looked up at this moment, so the hands have to be built first.
        gun.handModel.Add<HandAnimEvent>(hands => hands.handMesh = hands.Object.Get<SkinnedRenderer>());
        gun.gunModel = Part(root, "GunModel");
        gun.gunModelL = Part(root, "GunModelL");
        gun.grenadeModel = Part(root, "Grenade");
        GunModel.PutGrenadeInHand(gun.grenadeModel, gun.handModel);
        gun.EffSoundGun = root.Add<TestFishEye>();
        AddMuzzle(gun, root);
        return gun;
    }

    private static void AddMuzzle(GunController gun, SceneObject root)
    {
        gun.obFire = Part(root, "Muzzle");
        SceneObject fire = Part(gun.obFire, "ZB_EF_Shoot_0001");
        gun.effectFire = [Flash(fire, 0.85f), Flash(fire, 1.4f), Flash(fire, 1.2f), ColdFlash(fire, 1.4f)];
        gun.Tongue = Ahead(ParticlePresets.MuzzleTongue(fire, 0.8f));
        gun.smoke = ParticlePresets.Smoke(fire);
        gun.smoke.Burst = 1;
        gun.smoke.StartSize = (0.03f, 0.05f);
        gun.smoke.StartLife = (0.35f, 0.6f);
        gun.smoke.StartColor = Color.FromBytes(170, 172, 178, 46);
        // Smoke does not go through Ahead, so its burst and layer are set here; on another layer
        // the hands camera would not draw it with the gun.
        gun.smoke.Object.Layer = root.Layer;
        gun.cases = Cases(root);

        // Over the muzzle, where it also falls on the gun and the hands.
        gun.lightEffect = Part(gun.obFire, "Light").Add<PointLight>(light => (light.On, light.ClampDistance) = (false, 2.5f));
        gun.lightEffect.Object.LocalPosition = new Vector3(-0.04f, 0.12f, -0.08f);
        gun.FlashColor = root.Add<FlashLightColor>(colour =>
        {
            colour.FlashLight = gun.lightEffect;
            colour.FlashColor = [new Color(1, 0.72f, 0.38f), new Color(1, 0.5f, 0.2f), new Color(0.45f, 0.7f, 1)];
        });
    }

    private static ParticleSystem Flash(SceneObject parent, float size) => Ahead(ParticlePresets.MuzzleFlash(parent, size));

    private static ParticleSystem ColdFlash(SceneObject parent, float size)
    {
        // Ahead has already set burst, layer and place, so only the picture and the colours are
        // changed below. Those run from white to a thin blue.
        ParticleSystem flash = Flash(parent, size);
        flash.Cell = ParticleAtlas.ColdBurst;
        flash.Cells = ParticleAtlas.ColdBurstKinds;
        flash.OtherStartColor = null;
        flash.Colors = [Color.White, Color.White, new(0.72f, 0.86f, 1, 0.9f), new(0.4f, 0.6f, 1, 0.35f)];
        return flash;
    }

    /// <summary>A ball of fire stands before the muzzle, not in it; a flame stands out of it.</summary>
    private static ParticleSystem Ahead(ParticleSystem fire)
    {
        fire.Burst = 1;
        // Needs an object with a parent. The flash must be on the gun's layer, or the scene camera
        // would draw it behind the hands.
        fire.Object.Layer = fire.Object.Parent!.Layer;
        fire.Object.LocalPosition = new Vector3(0, 0, fire.IsRooted ? 0 : 0.04f);
        return fire;
    }

    private static ParticleSystem Cases(SceneObject parent) =>
        Part(parent, "Cases")
            .Add<ParticleSystem>(cases =>
            {
                cases.Burst = 1;
                cases.StartLife = (0.5f, 0.7f);
                cases.StartSpeed = (1.5f, 2.1f);
                cases.StartSize = 0.0065f;
                cases.StartColor = Color.FromBytes(214, 168, 84);
                cases.EndColor = Color.White;
                cases.Cone = 9;
                // In its longest life of 0.7 s a case falls about 2.4 (half of 9.8 × 0.49), while
                // its own speed of 2.1 carries it about 1.5.
                cases.Acceleration = new Vector3(0, -9.8f, 0);
                cases.Length = 2.6f;
                cases.Streak = 0.002f;
            });

    /// <summary>
    /// Hands the parent's layer on, so a part made under another part is still on the layer of the
    /// gun.
    /// </summary>
    private static SceneObject Part(SceneObject parent, string name) => new(name, parent) { Layer = parent.Layer };
}
