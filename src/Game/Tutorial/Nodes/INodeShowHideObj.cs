/*
 * Applies its four lists as soon as it is activated and ends within the same call.
 */
using SableFen.Engine;
using SableFen.Game.Config;

namespace SableFen.Game.Tutorial;

/// <summary>Shows and hides objects and touch areas, and ends at once.</summary>
public sealed class INodeShowHideObj : INode
{
    public List<SceneObject> lsObjShow = [],
        lsObjHide = [];
    public List<TouchArea> lsColShow = [],
        lsColHide = [];

    public override void Active(ConfigStoryLine table)
    {
        lsObjHide.ForEach(thing => thing.Active = false);
        // Showing comes after hiding, so an object in both lists ends up active.
        lsObjShow.ForEach(thing => thing.Active = true);
        lsColHide.ForEach(area => area.On = false);
        lsColShow.ForEach(area => area.On = true);
        End(false);
    }
}
