/*
 * Keeps one table from item names to the methods that draw their pictures, and uses it in two
 * ways. All turns each entry into a recipe for the interface atlas, while Draw paints one entry
 * straight onto a canvas in whatever rectangle the caller gives. Both end in the same step: the
 * table's method fills a new pen, and the pen then paints what it holds.
 */
using SableFen.Engine;
using SkiaSharp;

namespace SableFen.Art.Interface;

/// <summary>All item icons by name. Each is drawn for the size it is shown at.</summary>
public static class Icons
{
    /// <summary>
    /// Keys match by exact case: "aidKit" is found, "AidKit" is not. Renaming a key also renames
    /// its sprite.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Action<IconPen>> Items = new Dictionary<string, Action<IconPen>>
    {
        ["cash"] = RewardIcons.Cash,
        ["gold"] = RewardIcons.Gold,
        ["medal"] = RewardIcons.Medal,
        ["experience"] = RewardIcons.Experience,
        ["energy"] = RewardIcons.Energy,
        ["star"] = RewardIcons.Star,
        ["EventToken"] = RewardIcons.EventToken,
        ["Boss_Challenge_Icon"] = RewardIcons.Diver,
        ["skull"] = RewardIcons.Skull,
        ["clock"] = RewardIcons.Clock,
        ["grenade"] = SupplyIcons.Grenade,
        ["aidKit"] = SupplyIcons.AidKit,
        ["damageBoost"] = SupplyIcons.DamageBoost,
        ["fireRateBoost"] = SupplyIcons.FireRateBoost,
        ["infiniteBullets"] = SupplyIcons.InfiniteBullets,
        ["noReload"] = SupplyIcons.NoReload,
        ["doubleCash"] = SupplyIcons.DoubleCash,
        ["doubleExperience"] = SupplyIcons.DoubleExperience,
        ["doubleCritical"] = SupplyIcons.DoubleCritical,
        ["unbreakable"] = SupplyIcons.Unbreakable,
        ["chest"] = SupplyIcons.Chest,
        ["modChip"] = SupplyIcons.ModChip,
        ["drone"] = SupplyIcons.Drone,
        ["armour"] = SupplyIcons.Armour,
        ["rifle"] = WeaponIcons.Rifle,
        ["shotgun"] = WeaponIcons.Shotgun,
        ["pistol"] = WeaponIcons.Pistol,
        ["sniper"] = WeaponIcons.Sniper,
        ["crossbow"] = WeaponIcons.Crossbow,
        ["crossbowScore"] = MiniEventSprites.Token,
        ["crossbowPiece"] = MiniEventSprites.Piece,
        ["arrows"] = MiniEventSprites.Arrows,
    };

    [SpriteAtlas(Sprite.InterfaceAtlas)]
    public static IEnumerable<SpriteRecipe> All() =>
        from name in Items.Keys
        select new SpriteRecipe(SpriteName(name), Metrics.IconMedium, Metrics.IconMedium, (canvas, room, _) => Draw(name, canvas, room));

    /// <summary>
    /// "gold" becomes "item.gold".
    /// </summary>
    public static string SpriteName(string item) => $"item.{item}";

    public static void Draw(string name, SKCanvas canvas, SKRect room)
    {
        // A new pen for each call, so that nothing from one icon is carried into the next.
        var pen = new IconPen();
        // A name that is not in the table throws here, before anything is painted.
        Items[name](pen);
        pen.Draw(canvas, room);
    }
}
