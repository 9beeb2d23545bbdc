/*
 * Builds the covers of the two places and the supply box as templates, each made by a method
 * marked with its name. The covers of a place are made in two passes, first the objects and then
 * the links between them. A cover gets colliders on its looks, obstacles for the agents on itself,
 * and a BattleObstacle that holds the links.
 */
using SableFen.Art.Fighters;
using SableFen.Art.Places;
using SableFen.Engine;
using SableFen.Game.Battle.Places;
using SableFen.Game.Core;

namespace SableFen.Game.Battle.Pvp;

/// <summary>The covers of each place where players fight, and the supplies on them.</summary>
internal static class CoverTemplates
{
    /// <summary>Before the name of the place in <see cref="SceneID"/>.</summary>
    public const string Positions = "PvP_Positions_";

    public const string Box = "Prefab/Environment/BattleBox";

    /// <summary>
    /// Constants because an attribute accepts nothing else, and built with nameof so that they
    /// follow the names in SceneID.
    /// </summary>
    private const string ChinaTown = Positions + nameof(SceneID.ChinaTown),
        Harbour = Positions + nameof(SceneID.Harbour);

    [Template(ChinaTown)]
    private static SceneObject BuildChinaTown() => Build(ChinaTown, CoverLayout.ChinaTown);

    [Template(Harbour)]
    private static SceneObject BuildHarbour() => Build(Harbour, CoverLayout.Harbour);

    private static SceneObject Build(string name, CoverLayout layout)
    {
        var root = new SceneObject(name);
        BattleObstacle[] covers = [.. layout.Covers.Select(spot => Build(root, spot))];
        foreach ((int index, CoverSpot spot) in layout.Covers.Index())
        {
            // Links are indexes into the same list, so every cover must exist first: cover 0 may
            // name cover 3. Reordering a layout's covers means renumbering their links.
            covers[index].links.AddRange(spot.Links.Select(link => covers[link]));
        }

        return root;
    }

    private static BattleObstacle Build(SceneObject root, CoverSpot spot)
    {
        var cover = new SceneObject(spot.Cover.Name, root) { Layer = GlobalLayers.Ground };
        SceneObject[] looks = spot.Build(cover);
        AddSolids(looks[0], spot.Cover.Solids);
        // A cover with a single look has no broken one, and its BrokenSolids are then left out.
        if (looks.Length > 1)
        {
            AddSolids(looks[1], spot.Cover.BrokenSolids);
        }

        // The places' meshes know nothing of the covers. What is left of one is as much in the way.
        foreach (Solid solid in spot.Cover.Solids)
        {
            cover.Add<NavObstacle>(way => (way.Centre, way.Size) = (solid.Centre, solid.Size));
        }

        return cover.Add<BattleObstacle>();
    }

    private static void AddSolids(SceneObject look, Solid[] solids) =>
        Array.ForEach(solids, solid => BattlePlace.AddCollider(look, solid, panes: []));

    [Template(Box)]
    private static SceneObject BuildBox()
    {
        var box = new SceneObject("BattleBox");
        SupplyBox.Build(box);
        box.Add<PvPBattleBox>();
        return box;
    }
}
