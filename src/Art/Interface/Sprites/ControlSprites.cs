/*
 * Lists the recipes for the interface's stock controls, most of them a Plate in palette colours.
 * All joins the groups, and their recipes are made by three helpers: Slice for plates with a
 * border, Plain for pictures without one, and Fade for white gradients. The painting sits in
 * functions that take a canvas, a room and a scale, so lengths inside them are multiplied by that
 * scale. Mix derives the in-between colours.
 */
using SableFen.Engine;
using SkiaSharp;

namespace SableFen.Art.Interface;

/// <summary>Panels, cards, buttons, tabs, sliders and toggles.</summary>
public static class ControlSprites
{
    private const float PlateSize = 44;
    /// <summary>
    /// Taken from both sides, 15 leaves 14 of the 44 for the middle. Corner cuts and lips have to
    /// stay within the border to keep out of that middle.
    /// </summary>
    private const float PlateBorder = 15;

    [SpriteAtlas(Sprite.InterfaceAtlas)]
    public static IEnumerable<SpriteRecipe> All() => [.. Panels(), .. Buttons(), .. Tabs(), .. Switches(), .. Fades()];

    private static IEnumerable<SpriteRecipe> Panels()
    {
        yield return Slice(
            "panel",
            new Plate(Palette.Plate, Mix(Palette.Edge, Palette.Plate, 0.35f))
            {
                Cut = Metrics.PanelCut,
                Lit = Palette.Bone.WithAlpha(28),
                Chips = 5,
            }
        );
        yield return Slice("well", new Plate(Palette.Night, Palette.Ink) { Cut = 5 });
        yield return Slice("card", new Plate(Palette.Raised, Mix(Palette.Edge, Palette.Raised, 0.5f)) { Lit = Palette.Bone.WithAlpha(26), Chips = 3 });
        yield return Slice("card.hover", new Plate(Mix(Palette.Raised, Palette.Edge, 0.25f), Palette.Edge) { Lit = Palette.Bone.WithAlpha(60), Chips = 3 });
        yield return Slice("card.selected", new Plate(Mix(Palette.Raised, Palette.SignalDeep, 0.28f), Palette.Signal) { Lit = Palette.Signal.WithAlpha(90) });
        yield return Slice("card.locked", new Plate(Palette.Night, Mix(Palette.Edge, Palette.Night, 0.6f)));
    }

    private static IEnumerable<SpriteRecipe> Buttons()
    {
        var kinds = new (string Name, SKColor Fill, SKColor Bright, SKColor Deep)[]
        {
            ("primary", Palette.Signal, SKColor.Parse("FFC15C"), Palette.SignalDeep),
            ("second", Palette.Raised, SKColor.Parse("3A4841"), Mix(Palette.Ink, Palette.Raised, 0.35f)),
            ("danger", SKColor.Parse("C23F29"), Palette.Danger, Palette.DangerDeep),
        };

        foreach (var (name, fill, bright, deep) in kinds)
        {
            // The second button is the quiet one: it takes the plain edge colour and a highlight
            // of 40 instead of 120, while the others get an outline 18 percent of the way from
            // their fill to white.
            var quiet = name == "second";
            var line = quiet ? Palette.Edge : Mix(fill, SKColors.White, 0.18f);
            var plate = new Plate(fill, line)
            {
                Lit = Palette.Bone.WithAlpha((byte)(quiet ? 40 : 120)),
                Lip = 3,
                LipColour = deep,
                Chips = 7,
            };

            yield return Slice($"button.{name}.normal", plate);
            // The copy keeps the lip, chips and highlight of the normal plate and leaves that
            // plate unchanged for the states that follow.
            yield return Slice($"button.{name}.hover", plate with { Fill = bright, Line = quiet ? Palette.Signal : Palette.Bone });
            // The lip of 3 gives way to a sinking of 3, and the highlight goes too. Lip and Sunk
            // should change together, or the face would seem to move by another amount than the
            // lip it loses.
            yield return Slice($"button.{name}.pressed", plate with { Fill = Mix(fill, deep, 0.45f), Line = deep, Lit = null, Lip = 0, Sunk = 3 });
            // Built afresh and not copied, since a copy would bring the lip, chips and highlight
            // along. Nothing here depends on the kind, so the three disabled buttons look alike.
            yield return Slice($"button.{name}.disabled", new Plate(Palette.Plate, Mix(Palette.Edge, Palette.Plate, 0.6f)));
        }
    }

    private static IEnumerable<SpriteRecipe> Tabs()
    {
        yield return Slice("tab.normal", new Plate(Palette.Night, Mix(Palette.Edge, Palette.Night, 0.6f)) { Cut = 0 });
        yield return Slice("tab.hover", new Plate(Palette.Raised, Palette.Edge) { Cut = 0 });
        // Line and fill are the same colour, so the selected tab shows no outline.
        yield return Slice("tab.selected", new Plate(Palette.Raised, Palette.Raised) { Cut = 0 });
    }

    private static IEnumerable<SpriteRecipe> Switches()
    {
        yield return Slice("slider.track", new Plate(Palette.Night, Palette.Edge) { Cut = 0 });
        yield return Plain("slider.knob", 18, 30, (canvas, room, scale) =>
        {
            new Plate(Palette.Ash, Palette.Bone)
            {
                Cut = 4,
                Lip = 3,
                LipColour = Palette.Edge,
            }.Draw(canvas, room, scale);
            using var groove = new SKPaint { Color = Palette.Ink };
            // At scale 1 the groove covers 8 to 10 of the knob's 18 across and 6 to 20 of its 30
            // down.
            canvas.DrawRect(SKRect.Create(room.MidX - scale, room.Top + 6 * scale, 2 * scale, 14 * scale), groove);
        });
        yield return Plain("toggle.off", 58, 30, (canvas, room, scale) => DrawToggle(canvas, room, scale, on: false));
        yield return Plain("toggle.on", 58, 30, (canvas, room, scale) => DrawToggle(canvas, room, scale, on: true));
    }

    private static IEnumerable<SpriteRecipe> Fades()
    {
        // Drawn white and coloured when used, as the symbols are. Opacity is premultiplied, so both ends may be white.
        yield return Fade("fade", 4, 64, room => (room.Top, room.Bottom));
        // The same gradient with its ends swapped: opaque at the bottom, gone at the top.
        yield return Fade("fade.up", 4, 64, room => (room.Bottom, room.Top));
        yield return Fade("fade.right", 64, 4, room => (room.Left, room.Right));
        yield return Fade("fade.left", 64, 4, room => (room.Right, room.Left));
    }

    /// <param name="ends">Where it is opaque, and where nothing of it is left, along its longer side.</param>
    private static SpriteRecipe Fade(string name, float width, float height, Func<SKRect, (float From, float To)> ends) =>
        Plain(name, width, height, (canvas, room, _) =>
        {
            (float from, float to) = ends(room);
            // The gradient does not vary across its own direction, so the other coordinate can be
            // 0. A room of 4 by 64 runs down and one of 64 by 4 runs across; a square would run
            // down.
            SKPoint At(float place) => width > height ? new(place, 0) : new(0, place);
            using var paint = new SKPaint();
            paint.Shader = SKShader.CreateLinearGradient(At(from), At(to), [SKColors.White, SKColors.Transparent], SKShaderTileMode.Clamp);
            canvas.DrawRect(room, paint);
        }) with
        {
            Stretches = true,
        };

    private static void DrawToggle(SKCanvas canvas, SKRect room, float scale, bool on)
    {
        new Plate(on ? Palette.SignalDeep : Palette.Night, Palette.Edge) { Cut = 5 }.Draw(canvas, room, scale);
        // At scale 1 the knob is 26 wide in a room of 58: off puts it at 3 to 29, on at 29 to 55,
        // so the gap to the near end is 3 both times.
        var knob = SKRect.Create(on ? room.Width - 29 * scale : 3 * scale, 3 * scale, 26 * scale, room.Height - 6 * scale);
        new Plate(on ? Palette.Signal : Palette.Ash, Palette.Bone) { Cut = 4 }.Draw(canvas, knob, scale);
    }

    private static SpriteRecipe Slice(string name, Plate plate) => new(name, PlateSize, PlateSize, plate.Draw) { Border = PlateBorder };

    private static SpriteRecipe Plain(string name, float width, float height, Action<SKCanvas, SKRect, float> draw) => new(name, width, height, draw);

    /// <summary>
    /// A part of 0 gives the first colour and 1 the second; outside that range a channel may no
    /// longer fit its byte. Fractions are cut off, not rounded: from 10 to 21 at 0.5 gives 15. The
    /// alpha of both colours is dropped and the result is opaque.
    /// </summary>
    private static SKColor Mix(SKColor from, SKColor to, float part) =>
        new(
            (byte)(from.Red + (to.Red - from.Red) * part),
            (byte)(from.Green + (to.Green - from.Green) * part),
            (byte)(from.Blue + (to.Blue - from.Blue) * part)
        );
}
