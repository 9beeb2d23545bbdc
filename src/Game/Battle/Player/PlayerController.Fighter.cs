using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Pvp;
using SableFen.Game.Ui;

namespace SableFen.Game.Battle.Player;

/// <summary>Against other players a fighter stands in the scene for the player, who looks over its shoulder.</summary>
public sealed partial class PlayerController
{
    /// <summary>None in all other battles.</summary>
    public BattlePlayer? battlePlayer { get; private set; }

    /// <summary>Where the player looks.</summary>
    public Vector3 getPlayerDirection() => Object.Forward;

    /// <summary>Any fighter's grenade.</summary>
    public void ThrowsGrenadePvP(Vector3 dir, Vector3 pos, BattlePlayer who)
    {
        if (Templates.Create(GrenadesController.Path) is { } grenade)
        {
            grenade.SetPose(pos, Angles.LookRotation(dir));
            GrenadesController thrown = grenade.Get<GrenadesController>()!;
            thrown.owner = who.Object;
            thrown.ThrowGrenades(dir * ThrowSpeed);
        }
    }

    private void BringFighter()
    {
        SceneObject body = Templates.Create(FighterTemplates.Fighter)!;
        body.Name = "You";
        battlePlayer = body.Get<BattlePlayer>()!;
        battlePlayer.controller = this;
        battlePlayer.country = game.countryAutoDetect;
        battlePlayer.aliasName = UiScreen.Say("You");
        battlePlayer.level = game.level_pvp;
        battlePlayer.init();
        Gameplay.instance.AddPvpPlayer(battlePlayer);
    }
}
