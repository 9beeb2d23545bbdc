using System.Numerics;
using SableFen.Art.Effects;
using SableFen.Art.Places;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Scenery;
using SableFen.Game.Core;
using SableFen.Game.Fx;
using SableFen.Game.Fx.Looks;
using SableFen.Game.Zombies.Routes;

namespace SableFen.Game.Battle.Places;

/// <summary>A place that battles are fought in: its looks from a plan, and around its posts all that a battle asks of a scene.</summary>
public abstract class BattlePlace(BattlePlace.Ground ground) : ScenePlan
{
    /// <summary>Any nearer, and the player would see nothing of those who strike him but their napes.</summary>
    private const float BlowReach = 1.9f;

    /// <summary>Metres that walkers keep between their middle and the edge of a hole.</summary>
    private const float FootRoom = 0.25f;

    /// <summary>Metres that a crawler hangs down from the ceiling. Those who walk below are not in his way.</summary>
    private const float CrawlerHeight = 0.6f;

    /// <summary>Metres up to which a solid is part of the floor around a hatch, or lies under it.</summary>
    private const float HighestPaving = 0.05f;

    /// <summary>Metres from the bottom of a place to where the dead lie who fell into its hatches: nobody looks that deep into one.</summary>
    private const float BelowHatches = 3f;

    private static readonly Vector3 BottomSize = new(600f, 2f, 600f);

    private PlacePlan Plan => ground.Plan;

    /// <summary>The plan of a scene; null for one that is not built, or is no place of battles.</summary>
    public static PlacePlan? PlanOf(int scene) => Scenes.Has(scene) ? (Scenes.PlanOf(scene) as BattlePlace)?.Plan : null;

    public Ground Place => ground;

    /// <summary>Frees the art of every place but this scene's.</summary>
    public static void ReleaseAllBut(int scene)
    {
        PlaceModel? kept = ModelOf(scene);
        foreach (PlaceModel model in Models().Where(model => model != kept))
        {
            model.Release(kept);
        }
    }

    /// <summary>
    /// Finds the ways of bats and crawlers in every place, which takes a second or two for each, and keeps the meshes that are in their way.
    /// </summary>
    public static void PrepareRoutes()
    {
        foreach (PlaceModel model in Models())
        {
            _ = model.Overhead;
        }
    }

    public override void Prepare(Action<float> progress)
    {
        ground.Model.Prepare(share => progress(share * 0.95f));
        _ = ground.Floor;
        _ = ground.Ceiling;
    }

    public override void Build()
    {
        PlacePlan plan = ground.Plan;
        SceneObject place = ground.Model.Instantiate();
        place.Add<SimpleMeshCombineMaster>();
        AddColliders(place);
        Navigation.Use(ground.Floor);
        Navigation.Use(ground.Ceiling);
        Weather.Build(place);
        place.Add<MultiLightmapData>(lighting => lighting.m_Lightmaps = plan.LightMaps);

        Post first = plan.Posts[0];
        var target = new SceneObject(nameof(TargetPositionZombie)) { LocalPosition = first.Position };
        target.Add<TargetPositionZombie>(marker =>
        {
            marker.position = target.Position;
            marker.radius = BlowReach;
        });
        new SceneObject(nameof(VEnvironment)).Add<VEnvironment>();
        new SceneObject(nameof(FastColliderWallGroup)).Add<FastColliderWallGroup>();
        MuzzleGlow.Build();
        _ = ParticleEffects.instance;
        SceneObject[] areas = SpawnAreas.Build(plan);
        Routes.Build(ground);
        foreach (Blockade barrier in ground.Model.Layout.Barriers)
        {
            Barriers.Add(place, barrier);
        }

        foreach (Pit pit in ground.Model.Layout.Pits)
        {
            Vector2 middle = (pit.Low + pit.High) / 2f,
                size = pit.High - pit.Low + new Vector2(FootRoom * 2f);
            var hole = new SceneObject("Pit", place) { LocalPosition = new Vector3(middle.X, 0f, middle.Y) };
            hole.Add<NavObstacle>(obstacle => obstacle.Size = new Vector3(size.X, 1f, size.Y));
            hole.Add<OpenShaft>(shaft => shaft.Size = pit.High - pit.Low);
        }

        foreach (Vector3 fire in ground.Model.Layout.Fires)
        {
            Templates.Create(Smoulders.FireSparks, place)!.Position = fire;
        }

        place.Add<PlaceSound>(heard =>
        {
            heard.Ambience = plan.Ambience;
            heard.Room = plan.Room;
            heard.Theme = plan.Theme;
            heard.Fires = [.. ground.Model.Layout.Fires];
        });
        Fixtures.Build(place, ground.Model.Layout);
        StandGrid.Build(plan);
        Gates.Build(place, ground.Model.Layout);
        Furnish(place);

        // Last, because it brings the player, who looks around for all of this.
        new SceneObject(nameof(Gameplay)).Add<Gameplay>(battle =>
        {
            battle.zombieSpawnPoints = areas;
            battle.ground = ground;
            battle.Smoke3 = place.Child(SpawnSmoke.Name);
        });
    }

    private static IEnumerable<PlaceModel> Models() =>
        Enum.GetValues<SceneID>().Select(scene => ModelOf((int)scene)).OfType<PlaceModel>();

    private static PlaceModel? ModelOf(int scene) =>
        Scenes.Has(scene) ? (Scenes.PlanOf(scene) as BattlePlace)?.Place.Model : null;

    /// <summary>What this place alone has: gates, bosses' spots.</summary>
    protected virtual void Furnish(SceneObject place) { }

    [LoadingStep(typeof(BattleLoading), 2, Order = -1)]
    private static void MarkAssets()
    {
        if (!Run.Current.Settings.Headless)
        {
            AssetSweep.Mark();
        }
    }

    /// <summary>
    /// Only an aggressive collection hands back to the system the hundreds of megabytes that making art has left free: first that of
    /// the place, before the zombies' is made.
    /// </summary>
    [LoadingStep(typeof(BattleLoading), 72, Order = 1)]
    private static void ReturnMemory()
    {
        if (!Run.Current.Settings.Headless)
        {
            SoundOutput.PlayThrough(() =>
                GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true)
            );
        }
    }

    /// <summary>After the warm-up, which touches all that the scene shows: earlier battles' kinds and the menus' backdrops go.</summary>
    [LoadingStep(typeof(BattleLoading), 99, Order = 1)]
    private static void SweepAssets()
    {
        if (!Run.Current.Settings.Headless)
        {
            AssetSweep.ReleaseUnused();
            ReturnMemory();
        }
    }

    /// <summary>Without a window no art was made.</summary>
    [LoadingStep(typeof(BattleLoading), 2)]
    [LoadingStep(typeof(BattleLoading), 72, "Unload unsued assets")]
    private static void ReleaseOtherPlaces(Loading loading)
    {
        if (!Run.Current.Settings.Headless)
        {
            ReleaseAllBut(((BattleLoading)loading).Scene);
        }
    }

    [LoadingStep(typeof(BattleLoading), 2, Order = 1)]
    private static void CollectGarbage()
    {
        if (!Run.Current.Settings.Headless)
        {
            SoundOutput.PlayThrough(GC.Collect);
        }
    }

    /// <summary>By now, the buffers of the place before have been freed.</summary>
    [LoadingStep(typeof(BattleLoading), 49)]
    private static void ReturnBuffers()
    {
        if (!Run.Current.Settings.Headless)
        {
            NativeHeap.Trim();
        }
    }

    /// <summary>Boxes that stop bullets, bodies and rays, each sounding like what it is made of.</summary>
    private void AddColliders(SceneObject place)
    {
        var solids = new SceneObject("Solids", place);
        foreach (Solid solid in ground.Model.Layout.Solids)
        {
            BoxCollider box = AddCollider(solids, solid, ground.Model.Layout.Panes);
            if (solid.Rotation.IsIdentity && solid.Centre.Y + solid.Size.Y / 2f <= HighestPaving)
            {
                OpenHatches(box);
            }
        }

        AddBottom(solids);
    }

    /// <summary>The dead fall through the ground there, or hang over the edge.</summary>
    private void OpenHatches(BoxCollider floor)
    {
        Vector2 middle = new(floor.Object.Position.X, floor.Object.Position.Z),
            frame = new(Hatch.FrameWidth / 2f);
        floor.Holes = [.. ground.Model.Layout.Pits.Select(pit => (pit.Low + frame - middle, pit.High - frame - middle))];
    }

    internal static BoxCollider AddCollider(SceneObject parent, Solid solid, List<Glazing> panes)
    {
        var thing = new SceneObject(solid.Kind.ToString(), parent)
        {
            LocalPosition = solid.Centre,
            LocalRotation = solid.Rotation,
            Layer = GlobalLayers.Ground,
        };
        BoxCollider shape = thing.Add<BoxCollider>(box => box.Size = solid.Size);
        thing.Add<ControlEffectObject>(surface =>
        {
            surface.Panes = panes;
            surface.Made = solid.Matter;
            surface.effectType = solid.Kind switch
            {
                SolidKind.Ground => EffectType.Ground,
                SolidKind.Iron => EffectType.Iron,
                _ => EffectType.Wall,
            };
        });
        return shape;
    }

    /// <summary>
    /// A blast throws bodies over railings and past the last paving stone. Out there is one floor, as low as the lowest that is
    /// seen: nobody falls out of the world. Whoever falls through its hatches comes to rest out of sight.
    /// </summary>
    private void AddBottom(SceneObject solids)
    {
        PlaceKit layout = ground.Model.Layout;
        float top = MathF.Min(layout.Water?.Level ?? 0f, layout.Solids.Min(static solid => solid.Centre.Y + solid.Size.Y / 2f));
        OpenHatches(AddFloor("Bottom", top));
        if (layout.Pits.Count > 0)
        {
            AddFloor("Below", top - BelowHatches);
        }

        BoxCollider AddFloor(string name, float height)
        {
            var floor = new SceneObject(name, solids)
            {
                LocalPosition = new Vector3(0f, height - BottomSize.Y / 2f, 0f),
                Layer = GlobalLayers.Ground,
            };
            floor.Add<ControlEffectObject>(static surface => surface.effectType = EffectType.Ground);
            return floor.Add<BoxCollider>(static box => box.Size = BottomSize);
        }
    }

    /// <summary>What one place's scenes share: its model, and where one can walk in it.</summary>
    public sealed class Ground(PlacePlan plan)
    {
        private NavMesh? floor;
        private NavMesh? ceiling;

        public PlacePlan Plan => plan;

        public PlaceModel Model { get; } = new(plan);

        public NavMesh Floor => floor ??= Bake(SolidKind.Ground, new NavSettings());

        public NavMesh Ceiling =>
            ceiling ??= Bake(SolidKind.Ceiling, new NavSettings { Area = NavAreas.Ceiling, Height = CrawlerHeight });

        private NavMesh Bake(SolidKind walkable, NavSettings settings)
        {
            var solids = new NavSolids();
            foreach (Solid solid in Model.Layout.Solids)
            {
                if (solid.Kind == walkable)
                {
                    solids.AddFloor(solid.Centre, solid.Size, solid.Rotation);
                }
                else
                {
                    solids.AddWall(solid.Centre, solid.Size, solid.Rotation);
                }
            }

            foreach (Solid screen in Model.Layout.Screens)
            {
                solids.AddWall(screen.Centre, screen.Size, screen.Rotation);
            }

            return NavMesh.Bake(solids, settings);
        }
    }
}
