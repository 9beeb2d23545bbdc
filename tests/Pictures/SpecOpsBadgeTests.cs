/*
 * Draws a sheet of 30 badges, with a column for each of six regions and a row for each of five
 * missions, and checks that the picture is not nearly blank.
 */
using SableFen.Art.Interface;
using SableFen.Engine;

namespace SableFen.Pictures;

public sealed class SpecOpsBadgeTests
{
    [PictureFact]
    public void Every_badge_is_drawn()
    {
        Screenshot shot = Studio.Shot("spec-ops-badges", () =>
        {
            SceneObject sheet = UiRoot.Create("Root").Object.AddPanel("Sheet", Display.Whole).Object;
            sheet.AddFill("Ground", sheet.Room(), Palette.Plate);
            foreach ((int region, Area column) in sheet.Room().Columns(6, 0f).Index())
            {
                foreach ((int mission, Area cell) in column.Rows(5, 0f).Index())
                {
                    // Indices start at 0 but names at 1: the top left cell asks for mission 1 and
                    // SpecOpsRegion1.
                    sheet.AddSprite(
                        "Badge",
                        SpecOpsBadges.SpriteName(mission + 1),
                        cell.Centre(116f, 116f),
                        $"RegionBGs/SpecOpsRegion{region + 1}"
                    );
                }
            }
        });
        Assert.True(shot.Contrast > 0.05, $"contrast {shot.Contrast}");
    }
}
