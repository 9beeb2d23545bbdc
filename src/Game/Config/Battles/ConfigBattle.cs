using SableFen.Game.Core;

namespace SableFen.Game.Config;

public sealed class ConfigBattle() : BattleTable("ConfigBattle");
