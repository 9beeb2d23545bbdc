using SableFen.Engine;
using SableFen.Game.Core;

namespace SableFen.Game.Battle.Pvp;

/// <summary>Brings the covers into a place where players fight each other.</summary>
public sealed class PVPObstacleMng : Component
{
    public const string ObjectName = "PVP_Obstacle";

    /// <summary>For places that can be fought in by players.</summary>
    public static void Add(SceneObject place) => new SceneObject(ObjectName, place).Add<PVPObstacleMng>();

    /// <summary>Holds them all.</summary>
    public SceneObject? obj;

    private bool isInit;

    /// <summary>Once for each battle.</summary>
    public void Init()
    {
        if (!isInit)
        {
            isInit = true;
            obj = Templates.Create(GetObstacleName(), Object);
        }
    }

    public static string GetObstacleName() => CoverTemplates.Positions + VSystem.instance.curSceneID;
}
