using SableFen.Engine;

namespace SableFen.Game.Events;

/// <summary>What the boss challenge dresses one zombie in; nothing where its row names nothing.</summary>
public sealed record FrankensteinSkinData(
    int zombieid,
    Mesh? headmesh,
    Material? headmaterial,
    Material? skinmaterial,
    Mesh? skinmesh
);
