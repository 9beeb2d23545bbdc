using SableFen.Engine;

namespace SableFen.Game.Battle.Hud;

/// <summary>Tells the HUD when the fire button goes down and comes up.</summary>
public sealed class FireBtnEvent : Component
{
    public SceneObject? target;

    public void OnPress(bool pressed) => target.OrNone()?.Send(nameof(MainUIEvent.OnFireBtnPressEvent), pressed);
}
