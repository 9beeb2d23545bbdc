/*
 * Turns the lists of a PlaceKit into scene objects under the place: sliding train doors, breakable
 * tubes, raised decks and props that can be hidden. Build walks each list once and keeps nothing;
 * the helpers make the parts and hand them to components that use them during the battle. What
 * moves or bursts is made at rest, with tweens off and the broken tube and the bursts inactive.
 */
using System.Numerics;
using SableFen.Art.Effects;
using SableFen.Art.Places;
using SableFen.Engine;
using SableFen.Game.Battle.Scenery;

namespace SableFen.Game.Battle.Places;

/// <summary>What a plan lists that reacts to the battle: train doors, tubes, raised ground and optional props.</summary>
internal static class Fixtures
{
    /// <summary>
    /// Metres by which a deck's collider goes on into the ground. Limbs of those who are thrown on to a sheet of iron would slip through it,
    /// and stay caught under it.
    /// </summary>
    private const float Footing = 0.5f;

    public static void Build(SceneObject place, PlaceKit layout)
    {
        layout.TrainDoors.ForEach(door => AddTrainDoor(place, door));
        layout.Tubes.ForEach(foot => AddTube(place, foot));
        layout.RaisedGround.ForEach(deck => AddRaisedGround(place, deck));
        foreach ((PlacedProp placed, int[] hiddenFrom) in layout.OptionalProps)
        {
            var thing = new SceneObject(placed.Prop.Name, place);
            thing.SetPose(placed.Position, placed.Rotation);
            placed.Prop.Show(thing);
            // The prop is shown and posed like any other; only this component, given the listed
            // numbers, makes it optional.
            thing.Add<CustomByPlayerPos>(custom => custom.DeactivePos = hiddenFrom);
        }
    }

    private static void AddTrainDoor(SceneObject place, TrainDoor door)
    {
        var frame = new SceneObject("Train door", place)
        {
            LocalPosition = door.Position,
            LocalAngles = new Vector3(0f, door.Facing, 0f),
        };
        // Side is -1 or 1. The position has only an X part, measured from the middle of the
        // doorway, so scaling it moves the leaf straight outwards.
        TweenPosition Leaf(float side)
        {
            SceneObject leaf = Show(frame, "Leaf", SlidingDoor.Leaf.Mesh, SlidingDoor.Leaf.Material);
            leaf.LocalPosition = Vector3.UnitX * (side * SlidingDoor.LeafWidth / 2f);
            return leaf.Add<TweenPosition>(slide =>
            {
                slide.From = leaf.LocalPosition;
                // From half a leaf width to 1.45 widths: the leaf travels 0.95 of its width and
                // leaves a twentieth showing at its side of the opening.
                slide.To = leaf.LocalPosition * 2.9f;
                slide.Duration = 0.45f;
                slide.IsRealTime = false;
                slide.On = false;
            });
        }

        // The sensor lies inside the carriage, so those who pass on the platform leave the doors shut.
        SceneObject sensor = AddTrigger(frame, "Sensor", new Vector3(0f, 1f, -1.2f), new Vector3(2.4f, 2f, 1.2f));
        // The leaves are made here but hang on the frame, so the sensor stays put while they
        // slide.
        sensor.Add<ObjTrainDoor>(opener => (opener.TweenDoor1, opener.TweenDoor2) = (Leaf(-1f), Leaf(1f)));
    }

    private static void AddTube(SceneObject place, Vector3 foot)
    {
        var root = new SceneObject("Tube", place) { LocalPosition = foot };
        Show(root, "Frame", GlassTube.Frame.Mesh, GlassTube.Frame.Material);
        SceneObject whole = Show(root, "Whole", GlassTube.Whole, GlassTube.Brine),
            broken = Show(root, "Broken", GlassTube.Broken, GlassTube.Brine);
        // Whole and broken stand in the same spot, so just one of them may be active at a time.
        broken.Active = false;
        var splinters = new SceneObject("Splinters", root);
        ParticleSystem shards = ParticlePresets.Glass(new SceneObject("Burst", splinters) { Active = false }, 1.3f);
        shards.Burst = 50;
        shards.Box = new Vector3(1f, 1.8f, 1f);
        var spill = new SceneObject("Spill", root);
        ParticlePresets.Acid(new SceneObject("Burst", spill) { Active = false }, new Color(0.35f, 0.75f, 0.55f), 1.6f);

        // The box is centred 1.3 up and 2.4 high, so it reaches from 0.1 to 2.5 above the foot.
        SceneObject glass = AddTrigger(
            root,
            "Glass",
            Vector3.UnitY * 1.3f,
            new Vector3(GlassTube.Radius * 2f, 2.4f, GlassTube.Radius * 2f)
        );
        glass.Tag = ObjWindow.WindowTag;
        glass.Add<ObjTube>(tube =>
            (tube.Obj, tube.ShowObj, tube.EffectRoot, tube.PoisonWaterEffect) = (whole, broken, splinters, spill)
        );
    }

    /// <summary>The living are lifted onto it; bodies and limbs fall on its collider.</summary>
    private static void AddRaisedGround(SceneObject place, Solid deck)
    {
        BattlePlace.AddCollider(place, deck.Deepened(Footing), []);
        // The volume begins at the middle of the deck, not its top: a deck centred at 0.15 and 0.3
        // high gets a volume from 0.15 to 2.15, and a heightPlus of 0.3.
        SceneObject volume = AddTrigger(place, "Raised ground", deck.Centre + Vector3.UnitY, deck.Size with { Y = 2f });
        volume.LocalRotation = deck.Rotation;
        volume.Add<MapHieghtController>(raised => raised.heightPlus = deck.Centre.Y + deck.Size.Y / 2f);
    }

    /// <summary>
    /// The object itself sits at the centre of the box, so the collider needs no offset, and
    /// turning the object turns the box about its middle.
    /// </summary>
    private static SceneObject AddTrigger(SceneObject parent, string name, Vector3 centre, Vector3 size)
    {
        var thing = new SceneObject(name, parent) { LocalPosition = centre };
        thing.Add<BoxCollider>(box =>
        {
            box.Size = size;
            box.IsTrigger = true;
        });
        return thing;
    }

    private static SceneObject Show(SceneObject parent, string name, Mesh mesh, Material material) =>
        new SceneObject(name, parent)
            .Add<MeshRenderer>(renderer =>
            {
                renderer.Mesh = mesh;
                renderer.Material = material;
                renderer.CastsShadow = false;
            })
            .Object;
}
