using SableFen.Engine;

namespace SableFen.Game.Fx.Looks;

/// <summary>Emits a burst in the frame it is shown in, once its caller has put it in its place.</summary>
internal sealed class EmitOnEnable : Component
{
    public EnvHitEff Hit = null!;
    public bool FacesPlayer;
    private bool isDone;

    protected override void Enabled() => isDone = false;

    protected override void LateStep()
    {
        if (!isDone)
        {
            isDone = true;
            if (FacesPlayer && Camera.Main is { } camera)
            {
                Hit.Object.LookAt(camera.Object.Position);
            }

            Hit.Emit();
        }
    }
}
