/*
 * Defines how the profile's structured collections go into the cloud record and come back.
 * Collection handles elements written value by value, while Records handles those that bring their
 * own binary block; both put the number of elements under a count key. Reading builds a new
 * collection from the decoded elements and assigns it to the profile, instead of changing the one
 * it held. Packs nests one map inside another for the offers. The ReadGun, ReadEnergy, ReadMission
 * and ReadChest helpers each turn one element into its object.
 */
using SableFen.Game.Core;
using SableFen.Game.Offers;
using SableFen.Protocol;
using static SableFen.Game.PlayerData.CloudValue;
using static SableFen.Protocol.VKKeys;

namespace SableFen.Game.PlayerData;

/// <summary>The collections whose elements are more than a key and a value.</summary>
internal static partial class CloudKeys
{
    private const int ChestSlotCount = 3;

    /// <summary>Lower ids are no missions of the map.</summary>
    private const int FirstMapBattle = 2;

    /// <summary>
    /// AddInts is given no keys, so a value's place in the call decides where it lands: id, level
    /// and durability must stay in the order of the three keys read below.
    /// </summary>
    private static CloudKey Armour =>
        Collection(
            VK_USERDATA_KEY_ARMOR_LENGTH,
            u => u.armor,
            (en, one) => AddInts(en, one.Key, one.Value.level, one.Value.durability),
            (u, all) =>
                u.armor = LastOfEach(
                    all.Select(de =>
                        (
                            de.At(VK_KEY_ARMOR_KEY),
                            new InfoArmor { level = de.At(VK_KEY_ARMOR_LEVEL), durability = de.At(VK_KEY_ARMOR_DURABILITY) }
                        )
                    )
                )
        );

    /// <summary>
    /// The dictionary keys are not written. Reading takes them from each gun's gun_id, so the two
    /// must agree.
    /// </summary>
    private static CloudKey Guns =>
        Records(
            VK_USERDATA_KEY_GUN_INVENTORY_LENGTH,
            u => [.. u.guns.Values.Select(gun => gun.ToBinary())],
            (u, all) => u.guns = LastOfEach(all.Select(ReadGun).Select(gun => (gun.gun_id, gun)))
        );

    /// <summary>An unset counter is counted, but leaves a hole.</summary>
    private static CloudKey Energy =>
        Records(
            VK_USERDATA_KEY_AP_LENGTH,
            u => [.. u.AP.Select(point => point.typeAP == -1 ? null : point.ToBinary())],
            (u, all) => u.AP = [.. all.Select(ReadEnergy)]
        );

    private static CloudKey PartDeliveries =>
        Collection(
            VK_USERDATA_KEY_UPGRADE_DELIVERY_TIME_LENGTH,
            u => u.upgradeDeliveryTime,
            (en, gun) =>
            {
                AddInts(en, gun.Key);
                // The part times lie in the same element as the gun's id, so their keys must not
                // meet the one that holds the id.
                WriteMap(en, VK_USERDATA_KEY_SUB_UPGRADE_DELIVERY_TIME_LENGTH, Code<GunPartType>(), Ticks, gun.Value);
            },
            (u, all) =>
                u.upgradeDeliveryTime = LastOfEach(
                    all.Select(de =>
                        (
                            de.At(VK_KEY_GENERAL_KEY),
                            ReadMap(de, VK_USERDATA_KEY_SUB_UPGRADE_DELIVERY_TIME_LENGTH, Code<GunPartType>(), Ticks)
                        )
                    )
                )
        );

    /// <summary>
    /// Elements below the first map battle are dropped before a mission is built from them. The new
    /// key is the mission's idPosition, taken after RecheckID has run, not the key that was
    /// written.
    /// </summary>
    private static CloudKey Missions =>
        Collection(
            VK_USERDATA_KEY_DIC_MISSIONS_LENGTH,
            u => u.dicMission,
            (en, one) => AddInts(en, one.Key, one.Value.battleInfoID, one.Value.iconID, one.Value.idPosition),
            (u, all) =>
                u.dicMission = LastOfEach(
                    all.Where(de => de.At(VK_KEY_DICMISSION_BATTLE_INFO_ID) >= FirstMapBattle)
                        .Select(ReadMission)
                        .Select(mission => ((int)mission.idPosition, mission))
                )
        );

    private static CloudKey ChestSlots =>
        Collection(
            VK_USERDATA_KEY_LOOTBOX_LENGTH,
            u => u.LootBoxSlots,
            (en, chest) =>
            {
                en.addInt(VK_KEY_LOOTBOX_TYPE, chest?.boxId ?? 0);
                en.addLong(VK_KEY_LOOTBOX_TIME_OPEN, chest?.time ?? 0);
                en.addInt(VK_KEY_LOOTBOX_STATUS, chest?.state ?? 0);
                // Comparing null with false gives false, so an empty slot writes 1 here, beside
                // three zeros.
                en.addInt(VK_KEY_LOOTBOX_CAN_REDUCE_TIME, chest?.canReduceTime == false ? 0 : 1);
            },
            (u, all) =>
            {
                u.LootBoxSlots = [.. all.Select(ReadChest)];
                // Fills up with empty slots: one chest read gives two nulls more, while three or
                // more give none. A longer list is not cut.
                u.LootBoxSlots.AddRange(new UserData.LootBoxData?[Math.Max(0, ChestSlotCount - u.LootBoxSlots.Count)]);
            }
        );

    private static CloudKey FreeChestTimes =>
        Collection(
            VK_USERDATA_KEY_LOOTBOX_FREE_TIME_INFO_LENGTH,
            u => u.LootBoxSlots_NextFreeTime,
            (en, chest) =>
            {
                AddInts(en, chest.Key, chest.Value.used);
                // Goes in on its own because the time is a long, which AddInts would not carry.
                en.addLong(VK_KEY_LOOTBOX_FREETIME_TIME, chest.Value.next);
            },
            (u, all) =>
                u.LootBoxSlots_NextFreeTime = LastOfEach(
                    all.Select(de =>
                        (
                            de.At(VK_KEY_LOOTBOX_FREETIME_KEY),
                            (de.At(VK_KEY_LOOTBOX_FREETIME_COUNT), de.getLong(VK_KEY_LOOTBOX_FREETIME_TIME))
                        )
                    )
                )
        );

    /// <summary>Read over the default skins, so guns that are newer than the record have theirs.</summary>
    private static CloudKey GunSkins =>
        Collection(
            VK_USERDATA_KEY_GUN_SKIN_DATA_LENGTH,
            u => u.gunSkinData,
            (en, gun) =>
            {
                en.addString(VK_KEY_GENERAL_KEY, gun.Key);
                en.addInt(VK_KEY_GENERAL_VALUE, gun.Value.GunID);
                en.addInt(VK_KEY_GENERAL_INDEX, gun.Value.ChosenIndex);
                WriteMap(en, VK_USERDATA_KEY_GUN_SKIN_DATA_ELEMENT_LENGTH, Number, Number, gun.Value.PartInfo);
            },
            (u, all) =>
            {
                u.gunSkinData = VSystem.InitDefaultGunSkin();
                foreach (FBDecode de in all)
                {
                    // An element without a gun name is skipped, as there is no entry it could
                    // belong to.
                    if (de.getString(VK_KEY_GENERAL_KEY, null) is { } gun)
                    {
                        // Replaces the gun's default entry whole, part info included; nothing is
                        // merged.
                        u.gunSkinData[gun] = new SkinData(
                            de.At(VK_KEY_GENERAL_VALUE),
                            de.At(VK_KEY_GENERAL_INDEX),
                            ReadMap(de, VK_USERDATA_KEY_GUN_SKIN_DATA_ELEMENT_LENGTH, Number, Number)
                        );
                    }
                }
            }
        );

    /// <summary>Each family holds a record of its packs, which begin two keys behind their count.</summary>
    private static CloudKey Packs(
        int countKey,
        int packCountKey,
        Field<Dictionary<RecommendPackMng.TYPE, Dictionary<int, List<int>>>> at
    )
    {
        CloudValue<List<int>> subPacks = new(
            (en, key, list) => en.addArrayInt(key, list),
            (de, key, _) => [.. Ints.From(de, key)],
            []
        );
        // Every family counts its packs under the same packCountKey, so each needs a record of its
        // own to keep them apart. The result runs from promo type to pack id to a list of indexes.
        CloudValue<Dictionary<int, List<int>>> family = new(
            (en, key, packs) =>
            {
                var record = new FBEncode(64);
                WriteMap(record, packCountKey, Number, subPacks, packs, gap: 2);
                // The map must be complete by now, since the finished record is what goes in under
                // the family's key.
                en.addBinary(key, record);
            },
            (de, key, _) => ReadMap(Decode(de.getBinary(key)), packCountKey, Number, subPacks, gap: 2),
            []
        );
        return Map(countKey, Code<RecommendPackMng.TYPE>(), family, at);
    }

    private static CloudKey Collection<T>(
        int countKey,
        Func<UserData, IReadOnlyCollection<T>> items,
        Action<FBEncode, T> write,
        Action<UserData, IEnumerable<FBDecode>> read
    ) => new(countKey, (u, en) => WriteElements(en, countKey, items(u), write), (u, de) => read(u, Elements(de, countKey)));

    /// <summary>A collection whose elements have a binary form of their own.</summary>
    private static CloudKey Records(int countKey, Func<UserData, byte[]?[]> write, Action<UserData, IEnumerable<byte[]>> read) =>
        new(
            countKey,
            (u, en) =>
            {
                byte[]?[] blocks = write(u);
                // Counts the nulls too, so the reader knows how far the places reach.
                en.addInt(countKey, blocks.Length);
                // Index comes before Where so that a hole does not shift its followers. With three
                // blocks and the middle one null, the count is 3 and the keys used are countKey +
                // 1 and countKey + 3.
                foreach ((int i, byte[]? block) in blocks.Index().Where(one => one.Item != null))
                {
                    en.addBinary(countKey + 1 + i, block);
                }
            },
            (u, de) => read(u, Blocks(de, countKey))
        );

    private static InfoGun ReadGun(byte[] block)
    {
        _ = Decode(block);
        var gun = new InfoGun();
        gun.LoadFromBinary(block);
        // Id 0 or below would give a dictionary entry for no gun, so the whole read is refused.
        return gun.gun_id > 0 ? gun : throw new InvalidDataException("a gun has no id");
    }

    private static ActionPoint ReadEnergy(byte[] block)
    {
        // LoadFromBinary turns a damaged block into an unset counter without a sign, so the block
        // passes through Decode first; its result is not needed.
        _ = Decode(block);
        var point = new ActionPoint();
        point.LoadFromBinary(block);
        return point;
    }

    private static MisssionInfo ReadMission(FBDecode de)
    {
        var mission = new MisssionInfo
        {
            battleInfoID = de.At(VK_KEY_DICMISSION_BATTLE_INFO_ID),
            iconID = (byte)de.At(VK_KEY_DICMISSION_ICON_ID),
            idPosition = (byte)de.At(VK_KEY_DICMISSION_POSITION_ID),
        };
        mission.RecheckID();
        return mission;
    }

    private static UserData.LootBoxData? ReadChest(FBDecode de)
    {
        var chest = new UserData.LootBoxData
        {
            boxId = de.At(VK_KEY_LOOTBOX_TYPE),
            time = de.getLong(VK_KEY_LOOTBOX_TIME_OPEN),
            state = de.At(VK_KEY_LOOTBOX_STATUS),
            canReduceTime = de.getInt(VK_KEY_LOOTBOX_CAN_REDUCE_TIME, 1) == 1,
        };
        // The reverse of how an empty slot is written: type, time and state all 0 mean no chest,
        // whatever canReduceTime says.
        return chest is { boxId: 0, time: 0, state: 0 } ? null : chest;
    }
}
