using SableFen.Engine;

namespace SableFen.Game.Fx;

/// <summary>Marks an object whose materials came in a bundle. Shaders are part of the program here, so there is nothing to rebind.</summary>
public sealed class FixMaterialCDNDownload : Component;
