using SableFen.Game.Config;
using SableFen.Game.Core;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Campaign.RegionScreen;

/// <summary>Chooses and words the <see cref="Advice"/> of the warnings before campaign and season battles.</summary>
public static class GunAdvice
{
    private static readonly Dictionary<Advice, string> texts = new()
    {
        [Advice.Passed] = "Your gun is fit for this mission.",
        [Advice.Passed_CanUpgrade] = "Your gun is fit for this mission. Better parts will not hurt.",
        [Advice.RestrictGun] = "This gun will not do. The weapon locker has others.",
        [Advice.RestrictGun_HaveBetterGun] = "This gun will not do. Take the {0} from your locker.",
        [Advice.RestrictPower] = "This gun is too weak as it is. With better parts it will do.",
        [Advice.WarningPower] = "This gun is weak for what waits out there. You can go, but it will be hard.",
        [Advice.WarningPower_HaveBetterGun] = "This gun is weak for what waits out there. The {0} in your locker is stronger.",
        [Advice.WarningPower_CanUpgrade] = "This gun is weak for what waits out there. Better parts would help.",
    };

    /// <summary>For a gun that lacks something: parts for it come first, then another gun that the player owns.</summary>
    /// <param name="isBarred">The battle is refused with it.</param>
    public static Advice Choose(bool canUpgrade, bool hasBetter, bool isBarred = false) =>
        canUpgrade ? (isBarred ? Advice.RestrictPower : Advice.WarningPower_CanUpgrade)
        : isBarred ? (hasBetter ? Advice.RestrictGun_HaveBetterGun : Advice.RestrictGun)
        : hasBetter ? Advice.WarningPower_HaveBetterGun
        : Advice.WarningPower;

    /// <param name="betterGun">Named where the advice is to take it.</param>
    public static string Tell(this Advice advice, int betterGun) =>
        string.Format(
            Say(texts[advice]),
            ConfigManager.instance.configItem.GetConfigByID(betterGun) is { } gun ? VUtil.GetString(gun.idName) : ""
        );

    public static bool IsToVisitLocker(this Advice advice) => advice is Advice.RestrictGun or Advice.WarningPower;

    public static bool IsToUpgrade(this Advice advice) =>
        advice is Advice.RestrictPower or Advice.WarningPower_CanUpgrade or Advice.Passed_CanUpgrade;

    public static bool IsToEquip(this Advice advice) =>
        advice is Advice.RestrictGun_HaveBetterGun or Advice.WarningPower_HaveBetterGun;
}
