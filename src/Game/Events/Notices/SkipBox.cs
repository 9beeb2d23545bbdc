using SableFen.Art.Interface;
using SableFen.Engine;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Events.Notices;

/// <summary>The check box with which a player is left alone for the day.</summary>
internal static class SkipBox
{
    public static Toggle Add(SceneObject parent, Area place)
    {
        Toggle box = parent.AddToggle("Skip", place.LeftPart(62f), isChecked: false);
        parent.AddLabel("SkipLabel", Say("Do not show again today"), TypeScale.Strong, place.WithoutLeft(74f), Palette.Ash);
        return box;
    }
}
