using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Fx;

namespace SableFen.Game.Battle.Scenery;

/// <summary>A pane that a zombie breaks on his way in.</summary>
public sealed class ObjWindow : Swaying
{
    public const string WindowTag = "window";

    private static readonly RunSlot<RoundRobin> roundRobin = new(() => new RoundRobin());

    /// <summary>The glass, and the splinters: one effect each child, taken in turn by all windows.</summary>
    public SceneObject? Obj,
        EffectRoot;
    public Vector3 moveDirection;

    protected override Vector3 SwayDirection => moveDirection;

    public void Broken(SceneObject zombie)
    {
        CDebug.Log("window was broken");
        PlayNext(EffectRoot, ref roundRobin.Value.Splinters, Object.Position, zombie.Rotation);
        SoundManager.instance.WindowBroken(Object.Position);
        if (Obj.Exists())
        {
            Obj.Active = false;
        }

        Object.Active = false;
    }

    protected override void Created()
    {
        base.Created();
        Object.Tag = WindowTag;
    }

    private sealed class RoundRobin
    {
        public int Splinters;
    }
}
