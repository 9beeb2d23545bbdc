/*
 * Renders the chest and its rewards into a texture that the opening screen shows as a picture.
 * Show puts a chest on the set and restarts its clock, and Step drives all motion from boxTime and
 * itemTime. BoxOpenDone fires when the chest stands open; its listener may call ShowItem, which
 * starts a rise that ends in ItemShowDone. Models are kept by name for as long as the set lives.
 * Disabled destroys the set, and the next Show builds another.
 */
using System.Numerics;
using SableFen.Art.Interface;
using SableFen.Art.Loot;
using SableFen.Art.Weapons;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Fx;

namespace SableFen.Game.Arsenal;

/// <summary>The opening's scene, staged far below every other with a camera of its own, and only while it is visible.</summary>
public sealed class LootBoxOpeningUI3D : Component
{
    private const string Folder = "Prefab/UI/LootBoxShop/Lootbox3D/";

    /// <summary>Seconds of a reward's rise, and of the lid's swing.</summary>
    private const float Reveal = 0.7f,
        Swing = 0.35f;

    private static readonly Atmosphere atmosphere = new()
    {
        SkyLight = new Color(0.36f, 0.40f, 0.40f),
        GroundLight = new Color(0.26f, 0.20f, 0.12f),
        RimLight = new Color(0.30f, 0.31f, 0.28f),
        Exposure = 0.95f,
    };

    /// <summary>
    /// Shared by chests, guns, drones and mods, so a name gives whatever was first made under it. A
    /// null is kept too, so a model that could not be made is not tried again until the set is
    /// rebuilt.
    /// </summary>
    private readonly Dictionary<string, SceneObject?> models = [];
    private Picture picture = null!;
    private Sprite rays = null!;
    private Atmosphere outside = null!;
    private SceneObject? set,
        chest,
        item;
    private SceneObject itemRoot = null!;
    private GLootBox? box;
    /// <summary>
    /// A gun whose mesh is still being prepared; null once it is shown or put away.
    /// </summary>
    private (string Name, GunDesign Design, Task Making)? arriving;
    private Vector3 itemGoal;
    /// <summary>
    /// boxTime runs from the chest's appearance, itemTime from the reward's. An itemTime of
    /// float.MaxValue means that no reward is on show.
    /// </summary>
    private float boxTime,
        itemTime,
        itemScale;

    public event Action? BoxOpenDone;

    public event Action? ItemShowDone;

    public static LootBoxOpeningUI3D Add(SceneObject parent, Area place) =>
        parent.AddGroup("Stage", place).Object.Add<LootBoxOpeningUI3D>(made => made.Build());

    public void Show(GLootBox gLootBox)
    {
        if (!set.Exists())
        {
            BuildSet();
        }

        ShowResult();
        // The field may still refer to a chest that went with an earlier set, since Disabled does
        // not clear it.
        chest.OrNone()?.Active = false;
        (box, boxTime) = (gLootBox, 0f);
        chest = Model(box.name, set!, () =>
            Templates.Create(Templates.Has(Folder + box.name) ? Folder + box.name : $"Box3D_{box.name}")
        );
        rays.Color = box.GetNameColor();
        // Posed at time 0 at once, so that no frame shows it where the last opening left it.
        PoseChest();
    }

    public void ShowItem(GameReward reward)
    {
        // Clears the previous reward first. It also sets itemTime to MaxValue, so the new time
        // must be set after it.
        ShowResult();
        (Vector3 modRoot, Vector3 gunRoot) = box!.GetFollowItemPos();
        (itemTime, itemGoal, itemScale) = (0f, reward.Gun != null ? gunRoot : modRoot, 1.15f);
        // A gun without a design shows no model, but its time still runs, so ItemShowDone comes as
        // usual and the opening goes on.
        if (reward.Gun is { } gun && Guns.Find(gun.animName) is { } design)
        {
            // The mesh is prepared on a pool thread while the game plays, so the animation does
            // not stall. Otherwise the task counts as done and the gun is there at once.
            Task making = GameWindow.IsPlaying ? Task.Run(Guns.MeshOf(design).Prepare) : Task.CompletedTask;
            arriving = (gun.picName, design, making);
            ShowGun();
        }
        else if (reward.Mod is { IsDrone: true } drone)
        {
            DroneLoader.Load(
                drone.Id,
                row => row.uiPrefabPath,
                path =>
                {
                    // The load may end after the screen has closed or the reward was put away; the
                    // drone is then not shown.
                    if (set.Exists() && item == null && itemTime < float.MaxValue)
                    {
                        item = Model(drone.iconName, itemRoot, () => Templates.Create(path));
                        // Set after Model, which gives a new model no rotation.
                        item?.LocalRotation = Angles.ToRotation(0f, 0f, -20f) * Angles.ToRotation(0f, 55f);
                    }
                }
            );
        }
        else if (reward.Mod is { } mod)
        {
            item = Model(mod.iconName, itemRoot, () => Templates.Create($"{Folder}Mod/{mod.iconName}"));
        }

        SoundManager.instance.PlayAudio2D("Sound/Interface/Reward");
        PoseItem();
    }

    /// <summary>Puts the reward away, in the middle of its rise too.</summary>
    public void ShowResult()
    {
        item.OrNone()?.Active = false;
        (item, arriving, itemTime) = (null, null, float.MaxValue);
    }

    /// <summary>A gun whose model is still being made joins its own rise.</summary>
    private void ShowGun()
    {
        // Called from Step until the task is done. The time does not restart, so a gun that is
        // ready after 0.3 s appears partway up.
        if (arriving is var (name, design, making) && making.IsCompleted)
        {
            arriving = null;
            Bounds bounds = Guns.MeshOf(design).Bounds;
            // Fits the gun into a length of 1 and a height of 0.45. One of 0.8 by 0.25 gets
            // min(1.25, 1.8) = 1.25.
            itemScale = MathF.Min(1f / bounds.Size.Z, 0.45f / bounds.Size.Y);
            item = Model(name, itemRoot, () => BuildGun(design, bounds));
        }
    }

    private void Build()
    {
        rays = Object.AddSprite("Rays", "rays", Object.Room().Centre(440f, 440f).Move(0f, 30f));
        picture = Object.AddPicture("Scene", Object.Room());
    }

    /// <summary>
    /// The right side is read first, so outside gets the scene's atmosphere before it is replaced.
    /// Disabled puts it back.
    /// </summary>
    protected override void Enabled() => (outside, Atmosphere.Current) = (Atmosphere.Current, atmosphere);

    protected override void Disabled()
    {
        Atmosphere.Current = outside;
        // Takes all models with it, as they are children of the set. With box null, Step does
        // nothing until the next Show.
        set.OrNone()?.Destroy();
        (set, box) = (null, null);
    }

    protected override void Step()
    {
        if (box == null || !set.Exists())
        {
            return;
        }

        float before = boxTime;
        boxTime += Clock.RealDelta;
        PoseChest();
        // Comparing the time before and after the step makes this happen once, at any frame rate.
        // With a showItemTime of 2 the sound comes at 1.65 s, as the lid starts to move.
        if (before < box.showItemTime - Swing && boxTime >= box.showItemTime - Swing)
        {
            SoundManager.instance.PlayAudio2D("Sound/Interface/Treasure");
        }

        if (before <= box.showItemTime && boxTime > box.showItemTime)
        {
            // The listener may start a reward in this call. The branch below is skipped in this
            // step, so its rise begins from 0.
            BoxOpenDone?.Invoke();
        }
        else if (itemTime < float.MaxValue)
        {
            // Comes before PoseItem, which needs the scale that this may set.
            ShowGun();
            before = itemTime;
            itemTime += Clock.RealDelta;
            PoseItem();
            if (before < Reveal && itemTime >= Reveal)
            {
                // itemTime runs on afterwards, which keeps the reward swaying.
                ItemShowDone?.Invoke();
            }
        }
    }

    [TemplateList]
    private static IEnumerable<(string Path, Func<SceneObject> Build)> All() =>
        [
            .. ChestModel.All.Select(model => (Folder + model.Name, (Func<SceneObject>)model.Build)),
            .. ModModel.All.Select(model =>
                ($"{Folder}Mod/{model.Name}", (Func<SceneObject>)(() => LootMesh.Show(model.Name, null, model.Mesh)))
            ),
        ];

    private static SceneObject BuildGun(GunDesign design, Bounds bounds)
    {
        // Moves the gun's centre to the origin, so that it spins about its middle and not its
        // grip.
        var gun = new SceneObject(design.Name) { LocalPosition = -bounds.Centre };
        GunModel.Build(gun, design);
        gun.Get<SkinnedRenderer>()!.ShowPart(HandsSkeleton.Shell, false);
        return gun;
    }

    /// <summary>
    /// Fast at first, then slow: half the time gives 1 - 0.5³ = 0.875. Times outside 0 to 1 are
    /// clamped.
    /// </summary>
    private static float EaseOut(float t) => 1f - MathF.Pow(1f - Math.Clamp(t, 0f, 1f), 3f);

    private SceneObject? Model(string name, SceneObject parent, Func<SceneObject?> make)
    {
        if (!models.TryGetValue(name, out SceneObject? model) && (models[name] = model = make()) != null)
        {
            // The offset is kept through the change of parent because BuildGun uses it to centre
            // the gun.
            Vector3 offset = model!.LocalPosition;
            model.SetParent(parent);
            (model.LocalPosition, model.LocalRotation, model.LocalScale) = (offset, Quaternion.Identity, Vector3.One);
        }

        model?.Active = true;
        return model;
    }

    private void BuildSet()
    {
        // The old models were destroyed with their set and must not be handed out again.
        models.Clear();
        set = new SceneObject("LootboxOpen3D") { LocalPosition = new(0f, -400f, 0f), SurvivesScenes = true };
        itemRoot = new SceneObject("Item", set);
        new SceneObject("Lamp", set) { LocalRotation = Angles.LookRotation(new Vector3(0.4f, -0.65f, 0.7f)) }.Add<MainLight>(
            light =>
            {
                light.Color = new Color(1.9f, 1.72f, 1.38f);
                light.Shadow = 0f;
            }
        );

        // More pixels than it is shown at, which smooths the edges.
        Vector2 pixels = Vector2.Max(picture.Size * Display.Scale * 1.5f, new(16f));
        // A picture of 900 by 520 at scale 1 gives 1350 by 780. The floor of 16 avoids an empty
        // texture when the picture has no size.
        var target = new RenderTexture((int)pixels.X, (int)pixels.Y);
        picture.Texture = target;
        new SceneObject("Eye", set)
        {
            // From this point the view passes 0.55 above the set's origin: 1.25 - 0.7, at depth 0.
            LocalPosition = new(0f, 1.25f, -3f),
            LocalRotation = Angles.LookRotation(new Vector3(0f, -0.7f, 3f)),
        }.Add<Camera>(camera =>
        {
            camera.Order = -5f;
            camera.Background = Color.Clear;
            camera.FieldOfView = 30f;
            camera.Far = 10f;
            camera.Target = target;
        });
    }

    /// <summary>It drops in, rattles harder and harder, and throws its lid back.</summary>
    private void PoseChest()
    {
        // The minimum keeps the division in rattle away from zero when a chest opens almost at
        // once.
        float opens = MathF.Max(0.01f, box!.showItemTime - Swing),
            open = EaseOut((boxTime - opens) / Swing),
            fall = MathF.Min(1f, boxTime / 0.3f);
        // Halfway to the opening the swing is 1.75 of its 3.5; it stops when the lid starts.
        float rattle = boxTime < opens ? MathF.Sin(boxTime * 42f) * 3.5f * boxTime / opens : 0f;
        rays.Alpha = 0.5f * open;
        rays.Object.LocalRotation = Angles.ToRotation(0f, 0f, boxTime * 12f);
        // The squared time makes it fall faster and faster: after 0.15 s it is still at 1.05 of
        // 1.4.
        chest?.LocalPosition = new Vector3(0f, 1.4f * (1f - fall * fall), 0f);
        chest?.LocalRotation = Angles.ToRotation(rattle, 72f);
        chest?.Child(ChestModel.LidName)?.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, open * 2.1f);
    }

    /// <summary>It spins up out of the chest, then sways.</summary>
    private void PoseItem()
    {
        float rise = EaseOut(itemTime / Reveal);
        itemRoot.LocalPosition =
            Vector3.Lerp(new(0f, 0.25f, 0f), itemGoal, rise) + Vector3.UnitY * MathF.Sin(itemTime * 2f) * 0.012f;
        itemRoot.LocalScale = new(itemScale * float.Lerp(0.15f, 1f, rise));
        // Starts one and a half turns ahead and unwinds them during the rise, then only the sway
        // of 18 is left.
        itemRoot.LocalRotation = Angles.ToRotation(0f, 90f + 540f * (1f - rise) + MathF.Sin(itemTime * 1.3f) * 18f);
    }
}
