/*
 * Builds the medal sprites and three sets of badge pieces for the interface atlas: backs, backs
 * with a chevron, and rings of stars. Each goes through Recipe, which gives the drawing method a
 * new pen and then paints that pen into the room. Medals and backs take their metal from one
 * shared table, but count into it differently.
 */
using SableFen.Engine;

namespace SableFen.Art.Interface;

/// <summary>The achievements' medal in its six grades, and the pieces of which PvP badges are put together.</summary>
public static class MedalSprites
{
    /// <summary>
    /// The metals table needs an entry for each grade.
    /// </summary>
    public const int Grades = 6;

    /// <summary>
    /// Tiers run from 1 to this number and index the metals directly, so the table must hold at
    /// least one entry more.
    /// </summary>
    private const int Pieces = 5;

    /// <summary>
    /// The order is the ranking: moving an entry changes both the medals and the badge backs.
    /// </summary>
    private static readonly IconPaint[] metals = [IconPaint.Wood, IconPaint.GunMetal, IconPaint.Steel, IconPaint.Sea, IconPaint.Brass, IconPaint.Signal];

    /// <param name="grade">From 1.</param>
    public static string SpriteName(int grade) => $"KillZombies{grade}";

    [SpriteAtlas(Sprite.InterfaceAtlas)]
    public static IEnumerable<SpriteRecipe> All() =>
        [
            .. Enumerable.Range(1, Grades).Select(grade => Recipe(SpriteName(grade), pen => DrawMedal(pen, grade))),
            .. Enumerable.Range(1, Pieces).Select(tier => Recipe($"RankBack{tier}", pen => DrawBack(pen, tier))),
            .. Enumerable.Range(1, Pieces).Select(tier => Recipe($"RankChevron{tier}", pen => DrawChevron(pen, tier))),
            .. Enumerable.Range(1, Pieces).Select(stars => Recipe($"RankIcon{stars}", pen => DrawStars(pen, stars))),
        ];

    private static SpriteRecipe Recipe(string name, Action<IconPen> draw) => new(name, 150f, 150f, (canvas, room, _) =>
        {
            var pen = new IconPen { ContourWidth = 6 };
            draw(pen);
            pen.Draw(canvas, room);
        });

    private static void DrawMedal(IconPen pen, int grade)
    {
        IconPaint metal = metals[grade - 1];
        pen.Part(IconPaint.Blood, "M30 4H54L74 46L54 56Z", edge: 2.5f);
        pen.Part(IconPaint.Blood, "M98 4H74L54 46L74 56Z", edge: 2.5f);
        // Grades 4 to 6 get a star, added before the disc so that only its tips show round the
        // edge.
        if (grade > Grades / 2)
        {
            pen.Part(metal, RewardIcons.StarPath(64, 80, 52), edge: 3);
        }

        // The arc ends 0.1 beside its start, because an arc between two equal points draws
        // nothing.
        pen.Part(metal, "M64 42A38 38 0 1 0 64.1 42Z", edge: 4);
        pen.Mark(metal.Shade, 2, "M64 49A31 31 0 1 0 64.1 49Z");
        pen.Part(IconPaint.Bone, "M64 58C52 58 45 66 45 76C45 83 48 87 53 90V100H75V90C80 87 83 83 83 76C83 66 76 58 64 58Z", edge: 2.5f);
        pen.Spot(Palette.Ink, "M56 72A5 5.5 0 1 0 56.1 72ZM72 72A5 5.5 0 1 0 72.1 72ZM64 83L67 90H61Z");
        pen.Mark(IconPaint.Bone.Shade, 1.5f, "M59 94V100M64 94V100M69 94V100");
    }

    private static void DrawBack(IconPen pen, int tier)
    {
        // Unlike a grade, a tier is not reduced by one: tier 1 is GunMetal, tier 5 Signal, and
        // Wood is left to the medals.
        pen.Part(metals[tier], "M64 4L118 34V94L64 124L10 94V34Z", edge: 6);
        pen.Mark(metals[tier].Shade, 3, "M64 17L106 41V87L64 111L22 87V41Z");
    }

    /// <summary>For the higher of two ranks with as many stars.</summary>
    private static void DrawChevron(IconPen pen, int tier)
    {
        DrawBack(pen, tier);
        pen.Part(IconPaint.Bone, "M6 77L64 107L122 77V94L64 124L6 94Z", edge: 3);
    }

    private static void DrawStars(IconPen pen, int stars)
    {
        for (int i = 0; i < stars; i++)
        {
            (float sin, float cos) = MathF.SinCos(MathF.Tau * i / stars);
            // A single star sits in the centre. More stars stand on a wider ring and shrink to
            // fit: three have ring 21.2 and size 16, five have ring 26 and size 12.
            float ring = stars == 1 ? 0f : 14f + 2.4f * stars;
            pen.Part(IconPaint.Bone, RewardIcons.StarPath((int)(64 + ring * sin), (int)(64 - ring * cos), stars == 1 ? 30 : 22 - 2 * stars), edge: 2);
        }
    }
}
