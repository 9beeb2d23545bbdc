namespace SableFen.Game.Config;

/// <summary>Battles in which a gun is tried out.</summary>
public sealed class ConfigGunTrainBattle() : BattleTable("ConfigGunTrainBattle");
