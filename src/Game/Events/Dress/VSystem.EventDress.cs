using SableFen.Engine;
using SableFen.Game.Events;
using SableFen.Game.Zombies;

namespace SableFen.Game.Core;

/// <summary>The looks that live events bring for zombies, as their bundles have loaded them.</summary>
public sealed partial class VSystem
{
    /// <summary>By equip id: the looks of what the live event hangs on zombies.</summary>
    public Dictionary<int, Mesh?> zombieEventEquipMesh { get; } = [];

    public Dictionary<int, Material?> zombieEventEquipMaterial { get; } = [];

    /// <summary>By zombie id: the looks that the boss challenge's battles have loaded.</summary>
    public Dictionary<int, FrankensteinSkinData> frankensteinskindata { get; } = [];

    /// <summary>
    /// By <see cref="ZombieModel"/>: the looks that the live event gives them. Bodies are painted per vertex, so each is a whole
    /// material.
    /// </summary>
    public Dictionary<int, Material?> zombieEventSkinTexture { get; } = [];
}
