/*
 * Assembles each gun's side view from path pieces chosen by its GunShape. All makes one recipe for
 * each entry of Guns, and Draw collects the pieces on a fresh IconPen, which paints them into the
 * room at the end. The order of the calls is the order of the layers: barrel, stock and magazine
 * come first, so that the body can cover their joints, and a scope goes on top. All pieces share
 * one set of coordinates, so moving the body means moving what meets it.
 */
using SableFen.Engine;
using SkiaSharp;

namespace SableFen.Art.Interface;

public enum GunStock
{
    Solid,
    Frame,
    Short,
}

public enum GunMagazine
{
    Curved,
    Straight,
    Drum,
}

/// <summary>What tells one long gun from the next.</summary>
public sealed record GunShape(GunStock Stock, GunMagazine Magazine, float Barrel, bool Scope, IconPaint Furniture);

/// <summary>Side views of guns for the shop, put together from parts and drawn by the icons' pen.</summary>
public static class GunPictures
{
    /// <summary>
    /// The key becomes part of the sprite's name, as in gun.Dockhand, so renaming an entry renames
    /// its picture.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, GunShape> Guns = new Dictionary<string, GunShape>
    {
        ["Dockhand"] = new(GunStock.Solid, GunMagazine.Curved, 52, false, IconPaint.Wood),
        ["Customs 9"] = new(GunStock.Frame, GunMagazine.Straight, 22, false, IconPaint.GunMetal),
        ["Tidewater"] = new(GunStock.Short, GunMagazine.Curved, 40, true, IconPaint.Olive),
        ["Foghorn"] = new(GunStock.Solid, GunMagazine.Drum, 34, false, IconPaint.Canvas),
        ["Bargeman"] = new(GunStock.Frame, GunMagazine.Drum, 60, false, IconPaint.Wood),
        ["Harrier"] = new(GunStock.Solid, GunMagazine.Straight, 70, true, IconPaint.Canvas),
    };

    [SpriteAtlas(Sprite.InterfaceAtlas)]
    public static IEnumerable<SpriteRecipe> All() =>
        from gun in Guns
        select new SpriteRecipe($"gun.{gun.Key}", 146, 52, (canvas, room, _) => Draw(gun.Value, canvas, room));

    private static void Draw(GunShape gun, SKCanvas canvas, SKRect room)
    {
        var pen = new IconPen { ContourWidth = 7 };
        DrawBarrel(pen, gun);
        DrawStock(pen, gun);
        DrawMagazine(pen, gun.Magazine);
        DrawBody(pen, gun);
        if (gun.Scope)
        {
            DrawScope(pen);
        }

        pen.Draw(canvas, room);
    }

    private static void DrawBarrel(IconPen pen, GunShape gun)
    {
        // Barrel counts from 202, near the front end of the furniture at 204, so it is the length
        // that shows. With 52 the muzzle is at 254, its cap runs from 250 to 266 and the sight
        // stands between 232 and 247.
        var muzzle = 202 + gun.Barrel;
        // Starts at 196, behind the furniture that DrawBody lays over it, so no gap shows.
        pen.Part(IconPaint.GunMetal, $"M196 44H{muzzle}V53H196Z", edge: 2.5f);
        pen.Part(IconPaint.GunMetal, $"M{muzzle - 4} 42H{muzzle + 12}V55H{muzzle - 4}Z", edge: 3);
        pen.Part(IconPaint.GunMetal, $"M{muzzle - 22} 47L{muzzle - 17} 30H{muzzle - 12}L{muzzle - 7} 47Z", edge: 2);
        pen.Mark(Palette.Ink, 2, $"M{muzzle + 2} 46V51M{muzzle + 7} 46V51", fine: true);
    }

    private static void DrawStock(IconPen pen, GunShape gun)
    {
        // The three stocks end at 66, while the body begins at 62 and is drawn later, which hides
        // the joint. A new kind of stock would fall to the default and look like the short one.
        switch (gun.Stock)
        {
            case GunStock.Solid:
                pen.Part(gun.Furniture, "M-14 46L20 44L66 42V60L40 66L-10 88H-14Z", edge: 4);
                pen.Part(IconPaint.GunMetal, "M-20 44H-12V90H-20Z", edge: 2);
                break;
            case GunStock.Frame:
                pen.Part(IconPaint.GunMetal, "M2 44H66V51H12L18 72L66 56V63L12 82H2Z", edge: 2);
                break;
            default:
                pen.Part(IconPaint.GunMetal, "M30 46H66V56H30Z", edge: 2);
                pen.Part(gun.Furniture, "M10 42H38V60L22 80H10Z", edge: 3);
                break;
        }
    }

    private static void DrawMagazine(IconPen pen, GunMagazine magazine)
    {
        // Each magazine starts at 66, two units under the body's lower edge at 68. The drum is a
        // circle of radius 25 around 126, 91, made of two half arcs, because an arc that ends
        // where it starts draws nothing.
        var (shape, ribs) = magazine switch
        {
            GunMagazine.Curved => ("M114 66H138C138 84 144 98 154 110L132 118C119 104 114 86 114 66Z", "M122 74C122 88 128 100 136 110"),
            GunMagazine.Straight => ("M116 66H136V114H116Z", "M123 74V106M129 74V106"),
            _ => ("M126 66A25 25 0 1 0 126 116A25 25 0 1 0 126 66Z", "M126 80A11 11 0 1 0 126 102A11 11 0 1 0 126 80Z"),
        };
        pen.Part(IconPaint.GunMetal, shape, edge: 3);
        pen.Mark(IconPaint.GunMetal.Shade, 2.4f, ribs, fine: true);
    }

    private static void DrawBody(IconPen pen, GunShape gun)
    {
        pen.Mark(Palette.Ink, 7, "M92 68C94 84 112 84 113 70");
        // The same curve again, 3 wide over 7, leaves 2 of ink on either side as the guard's
        // outline. The short stroke added at the end is the trigger.
        pen.Mark(IconPaint.GunMetal.Base, 3, "M92 68C94 84 112 84 113 70M102 68L100 76");
        pen.Part(gun.Furniture, "M72 64H92L84 100H62Z", edge: 3);
        pen.Mark(gun.Furniture.Shade, 2, "M72 76H84M70 83H82M68 90H80", fine: true);
        pen.Part(gun.Furniture, "M146 40H204V58L196 63H146Z", edge: 3.5f);
        pen.Mark(Palette.Ink, 3, "M156 50H164M172 50H180M188 50H195", fine: true);
        // Comes after the grip and the front furniture because it covers the upper end of the one
        // and the first 6 units of the other.
        pen.Part(IconPaint.GunMetal, "M62 36H152V68H66L62 60Z", edge: 3.5f);
        pen.Spot(IconPaint.GunMetal.Shade, "M112 43H140V52H112Z");
        pen.Mark(IconPaint.Steel.Light, 2, "M114 45H138", fine: true);
        pen.Spot(IconPaint.Steel.Base, "M74 56A3 3 0 1 0 74 62A3 3 0 1 0 74 56ZM144 58A2.5 2.5 0 1 0 144 63A2.5 2.5 0 1 0 144 58Z", fine: true);
        pen.Part(IconPaint.GunMetal, "M76 28H86V37H76Z", edge: 2);
    }

    private static void DrawScope(IconPen pen)
    {
        // The feet reach 37, one unit into the body's top edge at 36, and their upper ends go
        // behind the tube drawn next.
        pen.Part(IconPaint.GunMetal, "M96 26H102V37H96ZM126 26H132V37H126Z", edge: 1);
        pen.Part(IconPaint.Steel, "M82 8H98L104 12H126L136 5H152V31H136L126 25H104L98 28H82Z", edge: 3.5f);
        pen.Part(IconPaint.GunMetal, "M110 4H120V12H110Z", edge: 2);
        pen.Spot(IconPaint.Signal.Base, "M145 9H149V27H145Z");
    }
}
