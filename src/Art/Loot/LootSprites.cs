using SableFen.Art.HardSurface;
using SableFen.Art.Interface;
using SableFen.Engine;
using SkiaSharp;

namespace SableFen.Art.Loot;

/// <summary>Pictures of chests, mods and drones, drawn from their models, and the grounds that they stand on.</summary>
public static class LootSprites
{
    /// <summary>Where the crates of an event are.</summary>
    public const string CrateAtlas = EventSprites.Atlas;

    [SpriteAtlas(Sprite.InterfaceAtlas)]
    public static IEnumerable<SpriteRecipe> All() =>
        [
            .. ChestModel.All.Select(chest => Of($"chest.{chest.Name}", chest.Whole, 150, 120, 24, 17)),
            .. ModModel.All.Select(mod => Of(mod.Name, mod.Mesh, 56, 56, 14, 6)),
            .. Drones(),
            Of(Symbols.SpriteName("drone"), DroneModel.All[0].Whole, Symbols.Size, Symbols.Size, 52, 38),
            Glow("Upgradeable", Palette.Sea, 110),
            Glow("LimitedTime", Palette.Signal, 100),
            Glow("Upgradeable_Effect", Palette.Sea, 50),
            Glow("LimitedTimeEffect", Palette.Signal, 45),
            Glow("DroneBG", SKColor.Parse("A884E0"), 130),
        ];

    /// <summary>The atlas that the map downloads. The build has these two as well, for a player who is offline.</summary>
    [SpriteAtlas("DroneAtlas")]
    public static IEnumerable<SpriteRecipe> Drones() => DroneModel.All.Select(drone => Of(drone.Name, drone.Whole, 64, 64, 52, 24));

    /// <summary>The crates of a crate event. Their names are what every event's atlas calls them.</summary>
    [SpriteAtlas(CrateAtlas)]
    public static IEnumerable<SpriteRecipe> EventCrates() =>
        [
            Of("halloween_silver_trunk", ChestModel.Driftwood.Whole, 240, 192, 24, 17),
            Of("halloween_silver_trunk_opened", ChestModel.Driftwood.Opened, 240, 230, 24, 17),
            Of("halloween_gold_trunk", ChestModel.Captain.Whole, 240, 192, 24, 17),
            Of("halloween_gold_trunk_opened", ChestModel.Captain.Opened, 240, 230, 24, 17),
        ];

    private static SpriteRecipe Glow(string name, SKColor color, byte alpha) => new(name, 64, 64, (canvas, room, _) =>
        {
            using var shader = SKShader.CreateRadialGradient(
                new(room.MidX, room.MidY),
                room.Width / 2,
                [color.WithAlpha(alpha), color.WithAlpha(alpha), color.WithAlpha(0)],
                SKShaderTileMode.Clamp
            );
            using var paint = new SKPaint { Shader = shader };
            canvas.DrawRect(room, paint);
        });

    /// <param name="yaw">Degrees by which it is turned from its side view.</param>
    /// <param name="lean">Degrees by which its top leans towards the viewer.</param>
    private static SpriteRecipe Of(string name, Mesh mesh, float width, float height, float yaw, float lean) =>
        SpriteRecipe.OfModel(name, width, height, mesh, (canvas, room, model) => ModelPicture.Draw(canvas, room, model, yaw, lean));
}
