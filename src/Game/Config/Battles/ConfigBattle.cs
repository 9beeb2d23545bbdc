/*
 * The concrete battle table; its loading, lookup and picking come from BattleTable.
 */
namespace SableFen.Game.Config;

public sealed class ConfigBattle() : BattleTable("ConfigBattle");
