using SableFen.Art.HardSurface;
using SableFen.Art.Weapons;
using SableFen.Engine;
using SkiaSharp;

namespace SableFen.Art.Interface;

/// <summary>Side views drawn from the guns' models: in colour for cards and lists, and as white silhouettes for the HUD.</summary>
public static class GunSprites
{
    /// <summary>Every look of every gun by the names that the skin table makes: "AK47", "AK47_4", "AK47_effect_4".</summary>
    public const string LooksAtlas = "GunLooks";

    /// <summary>Samples a pixel along each axis.</summary>
    private const int Oversampling = 4;

    /// <summary>Colour matrices that map the shading onto a ramp of metal.</summary>
    private static readonly float[] gold = [0, 2.1f, 0, 0, 0.04f, 0, 1.65f, 0, 0, -0.02f, 0, 0.9f, 0, 0, -0.12f, 0, 0, 0, 1, 0],
        copper = [0, 1.9f, 0, 0, 0.03f, 0, 1.0f, 0, 0, -0.02f, 0, 0.66f, 0, 0, -0.03f, 0, 0, 0, 1, 0];

    [SpriteAtlas(Sprite.InterfaceAtlas)]
    public static IEnumerable<SpriteRecipe> All() => Guns.All.SelectMany(gun => gun.PictureNames, (gun, name) => Card(SpriteName(name), gun));

    [SpriteAtlas(Sprite.InterfaceAtlas)]
    public static IEnumerable<SpriteRecipe> Silhouettes() =>
        Guns.All.SelectMany(
            gun => gun.PictureNames,
            (gun, name) =>
                SpriteRecipe.OfModel(SilhouetteName(name), 120, 38, Guns.MeshOf(gun), (canvas, room, model) => DrawSilhouette(gun, canvas, room, model))
        );

    [SpriteAtlas(LooksAtlas)]
    public static IEnumerable<SpriteRecipe> Looks() =>
        Guns.All.SelectMany(gun =>
            gun.PictureNames.SelectMany<string, SpriteRecipe>(name =>
                [
                    Card(name, gun),
                    Card($"{name}_{gun.GoldenSkin}", gun, gold),
                    Card($"{name}_{GunDesign.CopperSkin}", gun, copper),
                    new($"{name}_effect_{gun.GoldenSkin}", 146, 52, (canvas, room, _) => LockerSprites.DrawGlints(canvas, room)),
                ]
            )
        );

    /// <param name="gun">Its picture's name in the weapon table.</param>
    public static string SpriteName(string gun) => $"gun.{gun}";

    public static string SilhouetteName(string gun) => $"silhouette.{gun}";

    /// <summary>A gun's card as a picture of its own, under "Guns/(name)/Images/(name)".</summary>
    [AssetFolder("Guns/")]
    private static Texture? PictureOf(string path) =>
        path.Split('/') is [var gun, "Images", var file] && file == gun ? Atlases.Find(Sprite.InterfaceAtlas, SpriteName(gun))?.ToTexture(3f) : null;

    /// <param name="plating">A colour matrix.</param>
    private static SpriteRecipe Card(string name, GunDesign gun, float[]? plating = null) =>
        SpriteRecipe.OfModel(name, 146, 52, Guns.MeshOf(gun), (canvas, room, model) =>
        {
            using SKColorFilter? filter = plating == null ? null : SKColorFilter.CreateColorMatrix(plating);
            Draw(gun, canvas, room, model, filter);
        });

    /// <summary>Muzzle to the left, towards the fight. A trace of the shading stays, so that parts can be told apart.</summary>
    private static void DrawSilhouette(GunDesign gun, SKCanvas canvas, SKRect room, MeshData model)
    {
        using var whiten = SKColorFilter.CreateColorMatrix([0, 1.2f, 0, 0, 0.62f, 0, 1.2f, 0, 0, 0.62f, 0, 1.2f, 0, 0, 0.62f, 0, 0, 0, 1, 0]);
        canvas.Scale(-1, 1, room.MidX, room.MidY);
        Draw(gun, canvas, room, model, whiten);
    }

    private static void Draw(GunDesign gun, SKCanvas canvas, SKRect room, MeshData mesh, SKColorFilter? filter)
    {
        float halo = room.Height / 45;
        room = SKRectI.Round(SKRect.Inflate(room, -halo * 1.5f, -halo * 1.5f));
        if (room.Width < 1 || room.Height < 1)
        {
            return;
        }

        TextureData view = SideView.Draw(
            mesh,
            mesh.Parts.Where(part => part.Name != HandsSkeleton.Shell),
            (int)room.Width * Oversampling,
            (int)room.Height * Oversampling,
            gun.CardRoll
        );
        using var image = SKImage.FromPixelCopy(new SKImageInfo(view.Width, view.Height, SKColorType.Rgba8888, SKAlphaType.Premul), view.Pixels);
        using var shadow = SKImageFilter.CreateDropShadow(0, halo * 0.4f, halo * 0.7f, halo * 0.7f, Palette.Ink);
        using var paint = new SKPaint { ColorFilter = filter, ImageFilter = shadow };
        canvas.DrawImage(image, room, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear), paint);
    }
}
