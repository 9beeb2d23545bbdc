/*
 * Writes a place and a player's position for scene 90 into the configuration, enters battle 1101
 * and expects to stand in that scene. The nested NewScene carries the same number in its
 * attribute, which ties the rows to a class.
 */
using SableFen.Art.Places;
using SableFen.Engine;
using SableFen.Game.Battle.Places;

namespace SableFen.Game.Tests.Battle;

public sealed class NewPlaceTests : CampaignBattle
{
    private const int Scene = 90;

    [Fact]
    public void A_battle_finds_a_place_that_only_its_scene_names()
    {
        Write(
            "ConfigPosition",
            "idPosition\tPos\ttype\tidScene\tnameIDAtPos\tpicAtPos\thighlight\thighlightPosX\thighlightPosY",
            $"11\t11\tM\t{Scene}\t32111\tPlace_11\t\t0\t0"
        );
        Write(
            "ConfigPlayerPosition",
            "PlayerPosId\tSceneId\tPosIndex\tPosX\tPosY\tPosZ\tRotateMinX\tRotateMaxX\tRotateMinY\tRotateMaxY\tPlayerY\tSwitchL\tSwitchM\tSwitchR\tRandom",
            $"901\t{Scene}\t1\t0\t0\t0\t285\t435\t-55\t70\t0\t0\t0\t0\t1"
        );
        Enter(1101);
        Assert.Equal(Scene, Scenes.Current);
    }

    [Scene(Scene, "New")]
    public sealed class NewScene() : BattlePlace(ground)
    {
        /// <summary>
        /// Static, since a field of the instance cannot be handed to the base constructor.
        /// </summary>
        private static readonly Ground ground = new(new CityCorner());
    }
}
