/*
 * Builds a dialog with one fixed text and a Close button; it keeps no state and needs no data, so
 * opening it is all that a caller has to do.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Settings;

/// <summary>A notice that is only shown and closed.</summary>
[Template("Prefab/UI/Notice")]
public sealed class NoticeControl : GameScreen
{
    public override ScreenLayer Layer => ScreenLayer.Dialog;

    protected override void Build()
    {
        DialogFrame frame = AddFrame(Say("Notice"), 440f, 200f);
        frame.Object.AddText("infolb", Say("Mission is under construction"), frame.Body);
        frame.Object.AddButton("BtnClose", Say("Close"), frame.ButtonPlaces(1)[0], Close);
    }
}
