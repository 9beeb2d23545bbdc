/*
 * Draws the row of one found opponent, with rank icon, flag and name from left to right; Build
 * lays the parts out once and SetPlayerInfo fills them, so a row can be given another opponent
 * later.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Progression.Ranks;

namespace SableFen.Game.Seasons.Pvp;

/// <summary>An opponent who has been found.</summary>
public sealed class PVPMatchingPlayerInfo : Component
{
    private Label namePlayer = null!;
    private Sprite flag = null!;
    private RankIconControl icon = null!;

    public static PVPMatchingPlayerInfo Add(SceneObject parent, string name, Area place) =>
        parent.AddPlate(name, "well", place).Object.Add<PVPMatchingPlayerInfo>(row => row.Build());

    /// <param name="country">Not every one has a flag.</param>
    public void SetPlayerInfo(string player, string country, int level)
    {
        namePlayer.Text = player;
        GRankingItemUI.ShowFromAtlas(flag, country);
        icon.InitIcon(level);
    }

    private void Build()
    {
        Area room = Object.Room().Inset(Metrics.Small, 0f);
        icon = RankIconControl.AddPvP(Object, "Icon", room.LeftPart(28f).Centre(28f, 28f));
        flag = Object.AddSprite("Flag", "", room.WithoutLeft(36f).LeftPart(24f).Centre(21f, 14f));
        namePlayer = Object.AddLabel("Name", "", TypeScale.Strong, room.WithoutLeft(68f));
        // A name is shown character by character; with markup on, signs in it could be taken for
        // formatting and change or hide part of it.
        namePlayer.HasMarkup = false;
    }
}
