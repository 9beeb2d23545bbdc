/*
 * Turns a profile into comparable text and fills one with recognisable values, so that a test can
 * send a profile through a record and see what was lost. `Carried` writes the fields out through
 * `Text`, and `Scramble` sets them through `Fill` and `Make`, which call each other for nested
 * objects. Both sides find the fields through `FieldsOf`, so a name left out there is neither
 * filled nor compared. `Carried` also reads the running system object, which must therefore exist.
 */
using System.Collections;
using System.Reflection;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;

namespace SableFen.Game.Tests.PlayerData;

/// <summary>The profile's fields by reflection, so that a new one is compared without anybody's thinking of it.</summary>
internal static class ProfileFields
{
    /// <summary>What stays on the device, whatever the event's form. A new field belongs either here or in the record.</summary>
    private const string LocalOnly =
        "RestOfCloudCopy NamedPart CopyWriter ReplaceableCopy isLoginGoogle isSynchonized adsWatchForBattleChest skippedQuest curWorldOpsDiff "
        + "CutSceneMapPlayed timePopupRemindFB battlePassEventCodeNumberV2 claimAllRewardsCounter questCard showBPQuestInEvent HQBox "
        + "forceBattlePassEventCode skipEventPopupToday dataPreviewZombieTemp sessionId isFirstIAPSession "
        + "numberOf100Pack numberOf50Pack skipTracking dicVideoAdsInfo listEventRewardNotClaim firstTimeEvent listCurrentEventCode "
        + "CrossPromotionQuests goldenSkinClaimInEvent hasOwnedFortune willShowSpecOpsFinish";

    /// <summary>Members of the profile's elements that no record holds.</summary>
    private static readonly string[] unsaved = ["rewardToken", "objectName", "countFreePerDay", "offerRate", "offerPrice"];

    /// <summary>Each field that the cloud record may carry, as text.</summary>
    public static SortedDictionary<string, string> Carried(UserData profile) =>
        new(
            FieldsOf(typeof(UserData))
                .ExceptBy(LocalOnly.Split(' '), field => field.Name)
                .ToDictionary(field => field.Name, field => Text(field.GetValue(profile)))
        )
        {
            // Index entries replace what is there or add what is not, so these three win over the
            // reflected fields without a clash of keys.
            [nameof(profile.guns)] = Text(profile.guns),
            [nameof(profile.lastLocalTimePlaying)] = Text(VSystem.instance.LastTimeOnMap),
            [nameof(profile.curPromo_)] = Text(profile.curPromo), // It travels capped by its table.
        };

    /// <summary>Gives every field a value that no other has; flags alternate with the seed.</summary>
    public static void Scramble(UserData profile, int seed)
    {
        // One counter goes by reference through all nested calls. `Make` raises it before use, so
        // the first value comes from seed + 1.
        int next = seed;
        Fill(profile, ref next);
    }

    /// <summary>
    /// Sees public instance fields only, at every depth: properties and private fields take no
    /// part.
    /// </summary>
    private static IEnumerable<FieldInfo> FieldsOf(Type type) =>
        type.GetFields(BindingFlags.Instance | BindingFlags.Public).Where(field => !unsaved.Contains(field.Name));

    /// <summary>
    /// The order of the arms matters: a string is also an IEnumerable and a dictionary is too, so
    /// both must be caught before the list. Dictionary entries are sorted, because their order
    /// means nothing: 2=5 and 1=7 give "[1=7,2=5]". Lists keep their order. Any other object is
    /// written field by field, so it must not lead back to itself.
    /// </summary>
    private static string Text(object? value) =>
        value switch
        {
            null => "none",
            InfoGun gun => Convert.ToHexString(gun.ToBinary()),
            ActionPoint point => $"{point.typeAP}:{point.curAP}/{point.maxAP}",
            string or ProtectedInt or bool or IFormattable => $"{value}",
            IDictionary map => $"[{string.Join(',', map.Keys.Cast<object>().Select(key => $"{key}={Text(map[key])}").Order())}]",
            IEnumerable list => $"[{string.Join(',', list.Cast<object?>().Select(Text))}]",
            _ => $"({string.Join(',', FieldsOf(value.GetType()).Select(field => Text(field.GetValue(value))))})",
        };

    /// <summary>
    /// Works on the object it is given and returns it, which lets a boxed struct be filled as well.
    /// The energy counters in `AP` are left as they are.
    /// </summary>
    private static object Fill(object target, ref int next)
    {
        foreach (FieldInfo field in FieldsOf(target.GetType()).Where(field => field.Name != nameof(UserData.AP)))
        {
            field.SetValue(target, Make(field.FieldType, ref next));
        }

        return target;
    }

    private static object Make(Type type, ref int next)
    {
        int number = ++next;
        if (type.IsEnum || type.IsPrimitive)
        {
            // Enums stay below 100 and bytes below 200 to fit their types. A flag is true when the
            // number has an even count of set bits: 3 gives true, 4 gives false.
            return type.IsEnum ? Enum.ToObject(type, number % 100)
                : type == typeof(bool) ? int.PopCount(number) % 2 == 0
                : Convert.ChangeType(type == typeof(byte) ? number % 200 : number, type, null);
        }

        if (type == typeof(string) || type == typeof(ProtectedInt))
        {
            return type == typeof(string) ? $"text{number}" : (object)new ProtectedInt(number);
        }

        // Arrays get five places and collections start empty. Other objects are made without
        // running a constructor, so none needs to be parameterless, and fields that `FieldsOf`
        // leaves out stay at their defaults.
        object made =
            type.IsArray ? Array.CreateInstanceFromArrayType(type, 5)
            : type.IsAssignableTo(typeof(IEnumerable)) ? Activator.CreateInstance(type)!
            : Fill(System.Runtime.CompilerServices.RuntimeHelpers.GetUninitializedObject(type), ref next);
        // Five elements each; for an object that is no collection the condition ends the loop at
        // once.
        for (int i = 0; i < 5 && made is IEnumerable; i++)
        {
            Type[] parts = type.GenericTypeArguments;
            switch (made)
            {
                case Array array:
                    array.SetValue(Make(type.GetElementType()!, ref next), i);
                    break;
                case IDictionary map:
                    map[Make(parts[0], ref next)] = Make(parts[1], ref next);
                    break;
                case IList list:
                    list.Add(Make(parts[0], ref next));
                    break;
            }
        }

        return made;
    }
}
