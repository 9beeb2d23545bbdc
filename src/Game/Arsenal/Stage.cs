using SableFen.Art.Interface;
using SableFen.Engine;

namespace SableFen.Game.Arsenal;

/// <summary>The lit wall that the locker's screens show one thing against.</summary>
internal static class Stage
{
    /// <summary>The bench at its foot, which has room for two lines of text.</summary>
    public const float FootHeight = 46f;

    public static SceneObject Add(SceneObject parent, Area place)
    {
        SceneObject stage = parent.AddPanel("Pic", place, clips: true).Object;
        stage.AddFill("Ground", stage.Room(), Palette.Night);
        stage.AddPicture("Wall", stage.Room(), new LockerWall());
        return stage;
    }

    /// <summary>Paging buttons at both sides.</summary>
    public static (Button Back, Button Next) AddArrows(SceneObject stage, Action back, Action next)
    {
        Area row = stage.Room().Inset(Metrics.Small, 0f);
        Button left = stage.AddButton("BtnPrev", "", row.LeftPart(34f).Centre(34f, 52f), back, symbol: "arrow.left");
        return (left, stage.AddButton("BtnNext", "", row.RightPart(34f).Centre(34f, 52f), next, symbol: "arrow"));
    }
}
