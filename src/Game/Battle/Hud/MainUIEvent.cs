using SableFen.Engine;

namespace SableFen.Game.Battle.Hud;

/// <summary>
/// The display of a battle: all that the player sees over the scene, every button, and the fire button's way to a shot.
/// One file a concern; how a shot is resolved stands with the player's weapons.
/// </summary>
public sealed partial class MainUIEvent : Component
{
    private static readonly RunSlot<Registered> registered = new(() => new Registered());

    /// <summary>The display of the battle under way; none outside battles.</summary>
    public static MainUIEvent? Instance => registered.Value.Display.OrNone();

    /// <summary>The row of the gun whose shots are resolved now.</summary>
    public Config.UpgradeWeaponRecord? gunConfigCur;

    public void Init() => Log.Info("MainUIEvent Init()");

    public void Show() => Log.Info("MainUIEvent Show()");

    public void Hide()
    {
    }

    /// <summary>Shows or hides everything without switching anything off.</summary>
    public void VisibleAll(bool istrue) => Object.LocalScale = istrue ? System.Numerics.Vector3.One : default;

    /// <summary>Switches off every part of the display: the battle is over.</summary>
    public void HideAll()
    {
        foreach (SceneObject child in Object.Children)
        {
            child.Active = false;
        }
    }

    /// <summary>Puts what hangs at the window's edges back there, after a film has moved it.</summary>
    public void UpdateAnchor()
    {
    }

    protected override void Created() => registered.Value.Display = this;

    private sealed class Registered
    {
        public MainUIEvent? Display;
    }
}
