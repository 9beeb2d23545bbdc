namespace SableFen.Game.Zombies.Kinds;

/// <summary>A boss who throws containers and an anchor.</summary>
internal static class StevedoreKind
{
    public static readonly ZombieKind Kind = new("Stevedore", ZombieModel.Sailor, "Z_Sailor", "z_sailor")
    {
        Bundle = "Harbour_zombies",
        IsBoss = true,
        Entrance = Entrance.OpenArea,
        Blow = BlowMark.Heavy,
        Impact = ImpactMark.Heavy,
    };
}
