/*
 * Turns the larger records of the profile, such as guns, armour, missions, loot boxes, recommended
 * packs and mini events, into text and back. Some codecs write one flat row of values parted by
 * bars and cut it into groups of fixed size; others end each record with a bar and use further
 * signs inside it. Reading goes by position, so the writer and reader of a codec must change
 * together. Incomplete records are dropped in some codecs and throw in others, and an exception
 * makes SavedKey fail the load.
 */
using SableFen.Game.Offers;

namespace SableFen.Game.PlayerData;

/// <summary>Codecs for guns, armour, missions, chests, packs and mini events.</summary>
internal static partial class TextCodecs
{
    /// <summary>
    /// 12|3|80| is armour 12 at level 3 with durability 80. An id that stands twice throws in
    /// ToDictionary.
    /// </summary>
    public static readonly TextCodec<Dictionary<int, InfoArmor>> DictionaryIntInfoArmor = new(
        map =>
            Join(map, (text, entry) =>
                text.Append(entry.Key)
                    .Append('|')
                    .Append(entry.Value.level)
                    .Append('|')
                    .Append(entry.Value.durability)
                    .Append('|')
            ),
        text => Numbers(text, 3).ToDictionary(n => n[0], n => new InfoArmor { level = n[1], durability = n[2] })
    );

    /// <summary>
    /// The group size comes from GunPartType.Total: with a total of 5, each gun takes six numbers.
    /// Each gun must have exactly that many part levels, or the guns after it are cut at the wrong
    /// place; a changed total would also cut texts already stored differently. The map is keyed by
    /// gun_id on reading, not by the key it was saved under.
    /// </summary>
    public static readonly TextCodec<Dictionary<int, InfoGun>> DictionaryIntInfoGun = new(
        map => Join(map.Values, (text, gun) => text.Append(gun.gun_id).Append('|').AppendJoin('|', gun.part_levels).Append('|')),
        text =>
            Numbers(text, 1 + (int)GunPartType.Total)
                .ToDictionary(n => n[0], n => new InfoGun { gun_id = n[0], part_levels = n[1..] })
    );

    /// <summary>A mission stands under its own position, whatever key it was saved under.</summary>
    public static readonly TextCodec<Dictionary<int, MisssionInfo>> Mission = new(
        map =>
            Join(map, (text, entry) =>
                text.Append(entry.Key)
                    .Append('|')
                    .Append(entry.Value.battleInfoID)
                    .Append('|')
                    .Append(entry.Value.iconID)
                    .Append('|')
                    .Append(entry.Value.idPosition)
                    .Append('|')
            ),
        text =>
        {
            Dictionary<int, MisssionInfo> map = [];
            foreach (string[] mission in Groups(text, 4))
            {
                // Positions and icons must lie in 0 to 255, as 256 throws. Two missions at one
                // position leave the later one.
                byte position = byte.Parse(mission[3]);
                map[position] = new()
                {
                    battleInfoID = ushort.Parse(mission[1]),
                    iconID = byte.Parse(mission[2]),
                    idPosition = position,
                };
            }

            return map;
        }
    );

    /// <summary>
    /// Each gun is its id followed by pairs of part and ticks: 12:0:637:1:640:| gives gun 12 with
    /// parts 0 and 1. A gun without parts is written as 12:| and comes back with an empty map. A
    /// part that stands twice keeps the last time, but a gun that stands twice throws.
    /// </summary>
    public static readonly TextCodec<Dictionary<int, Dictionary<GunPartType, long>>> UpgradeDeliveryTime = new(
        map => Join(map, (text, gun) =>
            {
                text.Append(gun.Key).Append(':');
                foreach ((GunPartType part, long ticks) in gun.Value)
                {
                    text.Append((int)part).Append(':').Append(ticks).Append(':');
                }

                text.Append('|');
            }),
        text =>
            Filled(text, '|')
                .Select(gun => Filled(gun, ':'))
                .ToDictionary(
                    gun => int.Parse(gun[0]),
                    gun => KeyedLast(gun.Skip(1), part => (GunPartType)int.Parse(part), long.Parse)
                )
    );

    /// <summary>
    /// Three slots are written whatever the list holds: missing ones count as empty and a fourth is
    /// not saved. The word null holds the place of an empty slot, so the boxes behind it keep their
    /// positions.
    /// </summary>
    public static readonly TextCodec<List<UserData.LootBoxData?>> LootBoxData = new(
        slots =>
            Join(Enumerable.Range(0, 3).Select(slots.ElementAtOrDefault), (text, box) =>
                text.Append(box == null ? "null" : $"{box.boxId};{box.time};{box.state};{box.canReduceTime}").Append('|')
            ),
        text =>
        {
            List<UserData.LootBoxData?> slots = [.. Filled(text, '|').Select(slot => slot == "null" ? null : ReadLootBox(slot))];
            // Callers get at least three slots, even from a shorter or empty text.
            while (slots.Count < 3)
            {
                slots.Add(null);
            }

            return slots;
        }
    );

    /// <summary>
    /// 2;1;500| is box 2, used once, with 500 as its next time. Entries without exactly three
    /// values are left out, and a box that stands twice keeps the last one.
    /// </summary>
    public static readonly TextCodec<Dictionary<int, (int used, long next)>> LootBoxFreeTimeInfo = new(
        map => Join(map, (text, box) => text.Append($"{box.Key};{box.Value.used};{box.Value.next}|")),
        text =>
        {
            Dictionary<int, (int, long)> map = [];
            foreach (string[] box in Filled(text, '|').Select(entry => Filled(entry, ';')).Where(box => box.Length == 3))
            {
                map[int.Parse(box[0])] = (int.Parse(box[1]), long.Parse(box[2]));
            }

            return map;
        }
    );

    /// <summary>Offer family, then pack, then its items: 1:5,0,2,;7,;|</summary>
    public static readonly TextCodec<Dictionary<RecommendPackMng.TYPE, Dictionary<int, List<int>>>> DictionaryRecommendInfo = new(
        families => Join(families, (text, family) =>
            {
                // In the example above, family 1 holds pack 5 with items 0 and 2, and pack 7 with
                // no items.
                text.Append((int)family.Key).Append(':');
                foreach ((int pack, List<int> items) in family.Value)
                {
                    text.Append(pack).Append(',');
                    items.ForEach(item => text.Append(item).Append(','));
                    text.Append(';');
                }

                text.Append('|');
            }),
        text =>
            Filled(text, '|')
                .Select(family => Filled(family, ':'))
                .Where(family => family.Length == 2)
                .ToDictionary(
                    family => (RecommendPackMng.TYPE)int.Parse(family[0]),
                    family =>
                    {
                        Dictionary<int, List<int>> packs = [];
                        foreach (string pack in Filled(family[1], ';'))
                        {
                            // The first number is the pack and the rest are its items, so 7, gives
                            // pack 7 with an empty list. A pack that stands twice keeps its last
                            // items, while a family that stands twice throws.
                            int[] numbers = [.. Filled(pack, ',').Select(int.Parse)];
                            packs[numbers[0]] = [.. numbers[1..]];
                        }

                        return packs;
                    }
                )
    );

    /// <summary>Regions just begun are not worth a word: they begin anew.</summary>
    public static readonly TextCodec<List<RegionStoreData>> Regions = new(
        regions =>
            Join(regions.Where(region => !region.isJustStarted), (text, r) =>
                text.Append($"{r.region}:{(r.done ? 1 : 0)}:{r.curmainmisson}:{r.curspecialmission}:{r.curfarmmission}|")
            ),
        text =>
            [
                .. Filled(text, '|')
                    .Select(region => region.Split(':'))
                    .Select(r => new RegionStoreData(
                        int.Parse(r[0]),
                        r[1] == "1",
                        int.Parse(r[2]),
                        int.Parse(r[3]),
                        int.Parse(r[4])
                    )),
            ]
    );

    /// <summary>
    /// 5;2;0;1;1:3:;null| is token 5, ticket 2, buytime 0, a played event, claimed ranks 1 and 3,
    /// and no free times. The word null stands for an empty collection. Ranks that are no numbers
    /// are skipped, and an entry without the sixth value gets no free times, but a bad number among
    /// the first three throws. MiniEvents saves with skipEmpty, so an empty text leaves the stored
    /// one in place.
    /// </summary>
    public static readonly TextCodec<List<MiniEventStoreData>> MiniEventData = new(
        events => Join(events, (text, e) =>
            {
                text.Append($"{e.token};{e.ticket};{e.buytime};{(e.haveplayminievent ? 1 : 0)};");
                text.Append(e.rankclaimed.Count == 0 ? "null" : string.Concat(e.rankclaimed.Select(rank => $"{rank}:")))
                    .Append(';');
                text.Append(
                    e.timenextfree.Count == 0 ? "null" : string.Concat(e.timenextfree.Select(box => $"{box.Key}:{box.Value}:"))
                );
                text.Append('|');
            }),
        text =>
            [
                .. Filled(text, '|')
                    .Select(entry => entry.Split(';'))
                    .Select(e => new MiniEventStoreData
                    {
                        token = int.Parse(e[0]),
                        ticket = int.Parse(e[1]),
                        buytime = int.Parse(e[2]),
                        haveplayminievent = e[3] == "1",
                        rankclaimed =
                            e[4] == "null"
                                ? []
                                : [.. Filled(e[4], ':').Where(rank => int.TryParse(rank, out _)).Select(int.Parse)],
                        timenextfree = e.Length < 6 || e[5] == "null" ? [] : KeyedLast(Filled(e[5], ':'), int.Parse, long.Parse),
                    }),
            ]
    );

    /// <summary>
    /// The skin is written by its ToString, which SkinData.Parse must be able to read. Name and
    /// skin fill one group of two, so a bar inside either would shift all that follow.
    /// </summary>
    public static readonly TextCodec<Dictionary<string, SkinData>> DictionaryStringSkinData = new(
        map => Join(map, (text, skin) => text.Append(Clean(skin.Key)).Append('|').Append(skin.Value).Append('|')),
        text =>
        {
            // A record that cannot be read leaves its gun with the default one.
            Dictionary<string, SkinData> map = [];
            foreach (string[] entry in Groups(text, 2))
            {
                if (SkinData.Parse(entry[1]) is { } skin)
                {
                    map[entry[0]] = skin;
                }
            }

            return map;
        }
    );

    /// <summary>
    /// The writer can rely on an offer because Form does not call it for null. An empty text reads
    /// as no offer.
    /// </summary>
    public static readonly TextCodec<RecommendGunInfo?> RecommendedGun = new(
        offer => offer!.ToStringData(),
        text => text.Length == 0 ? null : new RecommendGunInfo(text)
    );

    private static UserData.LootBoxData ReadLootBox(string text)
    {
        // Fewer than three values give a new box with its defaults instead of an error. With
        // exactly three, canReduceTime is true: 4;900;1 allows it, and 4;900;1;False does not.
        string[] box = Filled(text, ';');
        return box.Length < 3
            ? new()
            : new()
            {
                boxId = int.Parse(box[0]),
                time = long.Parse(box[1]),
                state = int.Parse(box[2]),
                canReduceTime = box.Length == 3 || bool.Parse(box[3]),
            };
    }

    /// <summary>
    /// Cuts the row into groups and drops an incomplete last one: seven numbers in groups of three
    /// give two groups. A piece that is no number throws if its group is complete.
    /// </summary>
    private static IEnumerable<int[]> Numbers(string text, int size) =>
        Filled(text, '|').Chunk(size).Where(group => group.Length == size).Select(group => Array.ConvertAll(group, int.Parse));

    /// <summary>Key and value in turn; a key that stands twice keeps its last value.</summary>
    private static Dictionary<K, V> KeyedLast<K, V>(IEnumerable<string> pieces, Func<string, K> key, Func<string, V> value)
        where K : notnull
    {
        Dictionary<K, V> map = [];
        // The pieces 1, 50, 1, 70 give 70 under key 1. A last key without a value is dropped.
        foreach (string[] pair in pieces.Chunk(2).Where(pair => pair.Length == 2))
        {
            map[key(pair[0])] = value(pair[1]);
        }

        return map;
    }
}
