/*
 * Draws a level in one of two ways, chosen by regionMissionType. Ordinary levels get a single
 * badge sprite with the rank number and title below it; PvP levels get a badge layered from a back
 * and six pieces named in a table row. Add or AddPvP builds the sprites and labels once, and
 * InitIcon then fills them for each level to be shown. The type must be set before InitIcon, as
 * AddPvP does.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;

namespace SableFen.Game.Progression.Ranks;

/// <summary>A level as the badge and the title that go with it.</summary>
public sealed class RankIconControl : Component
{
    public int level = -1;

    /// <summary>PvP levels wear a badge put together from the rank-icon table.</summary>
    public RegionMissionType regionMissionType = RegionMissionType.None;

    private Sprite badge = null!;
    private Sprite[] pieces = [];
    private Label rank = null!,
        title = null!;

    public static RankIconControl Add(SceneObject parent, string name, Area place) =>
        parent.AddGroup(name, place).Object.Add<RankIconControl>(icon => icon.Build());

    /// <summary>A PvP level's badge without words, as large as its place.</summary>
    public static RankIconControl AddPvP(SceneObject parent, string name, Area place)
    {
        RankIconControl icon = Add(parent, name, place);
        icon.regionMissionType = RegionMissionType.PvP;
        icon.rank.Object.Active = icon.title.Object.Active = false;
        float size = MathF.Min(place.Width, place.Height);
        // Only the badge is resized here. The pieces keep the size they got in Build until
        // ComposeBadge lays them out anew.
        icon.badge.Rect = icon.Object.Room().Centre(size, size);
        return icon;
    }

    public void InitIcon(int level_)
    {
        level = level_;
        rank.Text = $"{Ui.UiScreen.Say("Rank")} {level}";
        if (regionMissionType == RegionMissionType.PvP)
        {
            ComposeBadge();
            return;
        }

        // A level without a row in the table falls back to badge 0.
        badge.SpriteName = RankBadges.SpriteName(ConfigManager.instance.configLevelUp.GetConfigByLevel(level)?.Badge ?? 0);
        title.Text = VUtil.GetNameRank(level);
    }

    private void ComposeBadge()
    {
        const string Empty = "E";
        ConfigManager tables = ConfigManager.instance;
        // The pieces are children of the badge, so they go out of sight with it.
        badge.Object.Active = level <= tables.configLevelPvP.GetMaxLevel(); // Nothing comes after the last.
        // Without a row the method stops here, and the sprites keep the names of the level shown
        // before.
        if (tables.configRankIcon.GetConfigByLevel(level) is not { } row)
        {
            return;
        }

        badge.SpriteName = row.back1;
        string[] names = [row.back2, row.icon1, row.icon2, row.icon3, row.icon4, row.icon5];
        // Zip pairs by position, so the names must stay in the order of the pieces, back2 first.
        foreach ((Sprite piece, string name) in pieces.Zip(names))
        {
            piece.SpriteName = name == Empty ? "" : name;
            // The first piece covers the whole badge; the others are inset by a fifth of its
            // width, 20 for a badge 100 wide, and shifted by the row's own offset.
            piece.Rect = piece == pieces[0] ? badge.LocalRect : badge.LocalRect.Inset(0.2f * badge.Width).Move(0f, row.adjustY);
        }
    }

    private void Build()
    {
        Area room = Object.Room(),
            text = room.BottomPart(44f);
        // The 50 kept free are the 44 of the text and a gap of 6. A place of 190 by 214 gives a
        // badge of min(190, 164) = 164.
        float size = MathF.Min(room.Width, room.Height - 50f);
        badge = Object.AddSprite("Badge", "", room.TopPart(size).Centre(size, size));
        pieces = [.. Enumerable.Range(0, 6).Select(i => badge.Object.AddSprite($"Piece{i}", "", badge.LocalRect))];
        rank = Object.AddLabel("rank", "", TypeScale.Heading, text.TopPart(24f), align: TextAlign.Centre);
        title = Object.AddLabel("Title", "", TypeScale.Caption, text.BottomPart(18f), Palette.Ash, TextAlign.Centre);
    }
}
