namespace SableFen.Game.Core;

public sealed partial class VSystem
{
    /// <summary>The map position that names the place of endless battles.</summary>
    public const byte EndlessPosition = 25;

    private const int LastFixedEndlessReward = 45;

    /// <summary>The block that ends with this wave pays its fixed reward: the player has not got it yet. Else it spins the reel.</summary>
    public bool IsFirstEndlessReward(int wave) => userData.CurrentBonusEndlessWave < wave && wave <= LastFixedEndlessReward;
}
