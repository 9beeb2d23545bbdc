namespace SableFen.Game.Ui;

/// <summary>The names of the atlases that events bring; none while there is no such atlas.</summary>
public sealed partial class GuiManager
{
    public string? uiAtlasEventCDN,
        uiAtlasMonkeyEvent,
        uiAtlasMonkeyEventStatics,
        uiAtlasGloveDefault;
}
