using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Fx;
using SableFen.Game.Tutorial;

namespace SableFen.Game.Ui;

/// <summary>
/// Base of every screen. It owns the stacking, Escape, the map's sub-state, the popup queue's turn and the end of
/// subscriptions. A screen names its template with <see cref="TemplateAttribute"/> on its class, makes its widgets once in
/// <see cref="Build"/> and writes into them in <see cref="Refresh"/>. <see cref="GuiManager.Get{T}"/> makes it, closed.
/// </summary>
public abstract class GameScreen : Component
{
    private ScreenStack stack = null!;
    private DialogFrame? dialogFrame;

    /// <summary>Also true for a page while another page covers it.</summary>
    public bool IsOpen { get; private set; }

    public abstract ScreenLayer Layer { get; }

    /// <summary>The map's sub-state while this is open. It is taken only when no other screen has one.</summary>
    public virtual SubMapState MapState => SubMapState.MAP_STATE_NONE;

    /// <summary>Takes the sub-state from another screen too, and gives it back on closing.</summary>
    public virtual bool OverridesMapState => false;

    /// <summary>It has a turntable, whose camera draws only while this is the front screen.</summary>
    public virtual bool ShowsGun3D => false;

    public virtual PopupHold HoldsPopups =>
        Layer switch
        {
            ScreenLayer.Dialog => PopupHold.MapPopups,
            ScreenLayer.Guide or ScreenLayer.Alert or ScreenLayer.MessageBox => PopupHold.All,
            _ => PopupHold.None,
        };

    /// <summary>A change of language makes all screens anew, but for an open one that says this: it is refreshed instead.</summary>
    public virtual bool OutlastsLanguage => false;

    /// <summary>Shows it in front of its layer, refreshed. Store what it is to show before calling this.</summary>
    public void Open()
    {
        bool wasOpen = IsOpen;
        IsOpen = true;
        stack.Raise(this);
        if (!wasOpen)
        {
            Opening();
        }

        if (Object.Active)
        {
            Refresh();
        }
        else
        {
            Object.Active = true;
        }

        dialogFrame?.Object.PopIn();
    }

    /// <summary>Does nothing when it is closed already.</summary>
    public void Close()
    {
        if (IsOpen)
        {
            IsOpen = false;
            Object.Active = false;
            stack.Remove(this);
            Closed();
        }
    }

    /// <summary>
    /// Writes the present state into the widgets; runs whenever the screen appears. It destroys nothing, because others (the
    /// tutorial, a pressed pointer) hold on to the widgets. What varies in number is a <see cref="WidgetList{T}"/>.
    /// </summary>
    public virtual void Refresh() { }

    /// <summary>Makes the widgets, once.</summary>
    protected abstract void Build();

    /// <summary>Runs whenever the screen appears: the place for Listen, whose subscriptions end when it disappears.</summary>
    protected virtual void Subscribe() { }

    /// <summary>From closed to open, before the refresh.</summary>
    protected virtual void Opening() { }

    protected virtual void Closed() { }

    /// <summary>
    /// A story keeps the player where he is: the back key is refused. A dialog that it has not darkened can be closed with its
    /// buttons, and so with the key.
    /// </summary>
    protected virtual bool IsHeldByStory =>
        Layer is ScreenLayer.Page or ScreenLayer.Outcome or ScreenLayer.Tutorial
        && VSystem.instance.gameCurState == GameState.GAME_STATE_MAP
        && TutorialManager.instance.IsBreakBackKey();

    /// <summary>Escape was pressed while this is the front screen.</summary>
    protected virtual void OnBack() => Close();

    /// <summary>Darkens what lies behind and adds the box of a dialog, which pops in at each opening.</summary>
    protected DialogFrame AddFrame(string title, float width, float height) =>
        dialogFrame = new DialogFrame(Object, title, width, height);

    protected sealed override void Created()
    {
        stack = GuiManager.instance.Screens;
        Object.Add<Panel>(panel =>
        {
            panel.Rect = Display.Whole;
            panel.SortOrder = (int)Layer;
        });
        if (Layer is not (ScreenLayer.Base or ScreenLayer.Notice))
        {
            Object.Add<BackKey>().Pressed += OnEscape;
        }

        if (Layer == ScreenLayer.Page)
        {
            Object.AddFill("Ground", Object.Room(), Palette.Night).Object.Add<TouchArea>();
        }

        try
        {
            Build();
        }
        finally
        {
            Object.Active = IsOpen;
        }
    }

    protected sealed override void Enabled()
    {
        Subscribe();
        Refresh();
    }

    protected sealed override void Destroyed()
    {
        if (IsOpen)
        {
            IsOpen = false;
            stack.Remove(this);
        }
    }

    private void OnEscape()
    {
        SoundManager.instance.BackKey(isUsed: !IsHeldByStory);
        if (IsHeldByStory)
        {
            VSystem.instance.RefuseToLeaveStory();
        }
        else
        {
            OnBack();
        }
    }
}
