using SableFen.Engine;

namespace SableFen.Art.Interface;

/// <summary>The badges of the harbour watch: three ranks to a metal, told apart by their chevrons; the last bears a star.</summary>
public static class RankBadges
{
    public const int Count = 10;

    private static readonly IconPaint[] metals = [IconPaint.GunMetal, IconPaint.Olive, IconPaint.Sea, IconPaint.Brass];

    /// <summary>Higher ranks than there are badges wear the last.</summary>
    public static string SpriteName(int rank) => $"rank.{Math.Clamp(rank, 0, Count - 1)}";

    [SpriteAtlas(Sprite.InterfaceAtlas)]
    public static IEnumerable<SpriteRecipe> All() =>
        from rank in Enumerable.Range(0, Count)
        select new SpriteRecipe(SpriteName(rank), 128f, 128f, (canvas, room, _) =>
        {
            var pen = new IconPen();
            Draw(pen, rank);
            pen.Draw(canvas, room);
        });

    private static void Draw(IconPen pen, int rank)
    {
        IconPaint metal = metals[rank / 3];
        pen.Part(metal, "M64 4L116 18V64C116 94 94 113 64 124C34 113 12 94 12 64V18Z", edge: 6);
        pen.Mark(metal.Shade, 3, "M64 17L104 28V64C104 87 88 102 64 111C40 102 24 87 24 64V28Z");
        if (rank == Count - 1)
        {
            pen.Part(IconPaint.Bone, RewardIcons.StarPath(64, 62, 36), edge: 4);
            return;
        }

        int chevrons = rank % 3 + 1;
        for (int i = 0; i < chevrons; i++)
        {
            int y = 70 + (chevrons - 1) * 11 - i * 22;
            pen.Part(IconPaint.Bone, $"M36 {y}L64 {y - 18}L92 {y}V{y + 13}L64 {y - 5}L36 {y + 13}Z", edge: 3);
        }
    }
}
