/*
 * Turns the mod slots and the inventory into the profile's two strings and back. FollowProfile
 * runs on each access to Instance and parses a string only when it differs from the text
 * remembered in readSlots or readInventory; Keep goes the other way, writing both strings and
 * remembering them. Code that changes a slot or an inventory entry must call Keep afterwards, or
 * the change stays out of the profile and is lost at the next parse.
 */
using System.Globalization;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;

namespace SableFen.Game.Arsenal;

/// <summary>
/// The profile's two strings. A slot is status:slot:mod:level:expiry, an inventory entry mod:level:limited:amount, each
/// ending in a colon and followed by "|". Entries that cannot be parsed, or name no mod, are skipped; the rest is kept.
/// </summary>
public sealed partial class ModManager
{
    private string? readSlots,
        readInventory;

    private static UserData Player => ConfigManager.instance.game.player;

    public string SlotToString() =>
        Write(slots, one => $"{(int)one.slotstatus}:{one.slotId}:{one.modid}:{one.modlevel:G7}:{one.remainingtime}:|");

    public string ModInventoryToString() =>
        Write(inventory, mod => $"{mod.modID}:{mod.level:G7}:{(mod.isLimitTime ? 1 : 0)}:{mod.amount}:|");

    /// <summary>
    /// The lambda returns a FormattableString, so the numbers are formatted here with the invariant
    /// culture: level 3.5 is written with a point even where the system uses a comma.
    /// </summary>
    private static string Write<T>(List<T> list, Func<T, FormattableString> entry) =>
        string.Concat(list.Select(one => entry(one).ToString(CultureInfo.InvariantCulture)));

    /// <summary>Reads what another profile, or a loaded one, brings.</summary>
    private void FollowProfile()
    {
        UserData player = Player;
        if (readSlots != player.modEquip)
        {
            slots = ReadSlots(readSlots = player.modEquip);
        }

        if (readInventory != player.modInventoryData)
        {
            inventory = ReadInventory(readInventory = player.modInventoryData);
        }
    }

    internal void Keep()
    {
        UserData player = Player;
        // Remembering the written text while storing it stops the next access to Instance from
        // parsing it again. A parse would build new objects, so slots held by callers would go
        // stale, and what the strings leave out, such as modStatus, isupgrade and IsSpent, would
        // be reset.
        player.modEquip = readSlots = SlotToString();
        player.modInventoryData = readInventory = ModInventoryToString();
        VSystem.instance.isGameResourceChanged = true;
        Changed?.Invoke();
    }

    /// <summary>The slots as the table has them, with what the player has opened and filled.</summary>
    private static List<ModSlot> ReadSlots(string text)
    {
        List<ModSlot> slots =
        [
            .. ConfigManager.instance.configModSlot.records.Select(
                (row, i) => new ModSlot { slotId = i, slotstatus = row.IsFree ? SlotStatus.Empty : SlotStatus.Lock }
            ),
        ];
        // Entries are matched to slots by their position; the slot id saved in the second field is
        // not read.
        foreach ((int place, double[] saved) in Entries(text).Index())
        {
            if (place >= slots.Count || saved.Length != 5)
            {
                continue;
            }

            ModSlot slot = slots[place];
            if (saved[0] == (int)SlotStatus.Equip && RowOf((int)saved[2]) != null)
            {
                slot.slotstatus = SlotStatus.Equip;
                slot.modid = (int)saved[2];
                slot.modlevel = (float)saved[3];
                slot.remainingtime = (long)saved[4];
            }
            else if (saved[0] != (int)SlotStatus.Lock)
            {
                // An equipped mod without a row in the table lands here too, so its slot stays
                // open but empty. A saved Lock changes nothing, which leaves a slot that the table
                // makes free at Empty.
                slot.slotstatus = SlotStatus.Empty;
            }
        }

        return slots;
    }

    private static List<ModInventory> ReadInventory(string text) =>
        [
            .. Entries(text)
                .Where(saved => saved.Length == 4 && RowOf((int)saved[0]) != null)
                .Select(saved => new ModInventory
                {
                    modID = (int)saved[0],
                    level = (float)saved[1],
                    isLimitTime = saved[2] == 1,
                    amount = (int)saved[3],
                }),
        ];

    /// <summary>Numbers of each entry; none for one that is damaged, so that the others keep their places.</summary>
    private static IEnumerable<double[]> Entries(string text) =>
        text.Split('|', StringSplitOptions.RemoveEmptyEntries)
            .Select(entry =>
            {
                // The closing colon would leave an empty last field, so empty ones are dropped:
                // "2:0:5:3.5:0:" gives the five numbers that ReadSlots expects.
                string[] fields = entry.Split(':', StringSplitOptions.RemoveEmptyEntries);
                var numbers = new double[fields.Length];
                for (int i = 0; i < fields.Length; i++)
                {
                    if (
                        !double.TryParse(
                            fields[i].Replace(',', '.'),
                            NumberStyles.Float,
                            CultureInfo.InvariantCulture,
                            out numbers[i]
                        )
                    )
                    {
                        return [];
                    }
                }

                return numbers;
            });
}
