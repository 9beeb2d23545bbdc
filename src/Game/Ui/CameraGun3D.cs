using SableFen.Engine;
using SableFen.Game.Core;

namespace SableFen.Game.Ui;

/// <summary>Marks a view of a 3D gun, so that all of them can be hidden together.</summary>
public sealed class CameraGun3D : Component
{
    protected override void Started()
    {
        if (!VSystem.instance.listCamera3D.Contains(Object))
        {
            VSystem.instance.listCamera3D.Add(Object);
        }
    }
}
