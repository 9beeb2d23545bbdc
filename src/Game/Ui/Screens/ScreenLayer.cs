namespace SableFen.Game.Ui;

/// <summary>What lies over what, from the back to the front. Within a layer the screen opened last is in front.</summary>
public enum ScreenLayer
{
    /// <summary>The start menu, the world map and what a battle shows. Escape passes it by.</summary>
    Base,

    /// <summary>Fills the window. One shows at a time: closing it brings back the page it covered.</summary>
    Page,

    /// <summary>Ends or interrupts a battle.</summary>
    Outcome,

    /// <summary>A box over whatever shows.</summary>
    Dialog,

    /// <summary>Points at a control of a page or dialog.</summary>
    Guide,

    /// <summary>Explains why something in a dialog was refused.</summary>
    Alert,

    MessageBox,

    /// <summary>The tutorial's overlay and talk panel, which also point at a message box.</summary>
    Tutorial,

    /// <summary>Comes and goes by itself and takes no input.</summary>
    Notice,
}
