using SableFen.Protocol;

namespace SableFen.Game.PlayerData;

/// <summary>Where a profile keeps a value of its cloud record.</summary>
internal delegate ref T Field<T>(UserData profile);

/// <summary>
/// One value or collection of the cloud record. Reading replaces the field and never changes what it held, so a shallow copy of
/// the profile is enough for a trial. It throws <see cref="InvalidDataException"/> at what no game writes.
/// </summary>
internal sealed record CloudKey(int Key, Action<UserData, FBEncode> Write, Action<UserData, FBDecode> Read)
{
    /// <summary>
    /// Belongs to the live event or an offer, so only a run that knows which is on has it. It is read once the profile has decided
    /// which event that is.
    /// </summary>
    public bool IsOfEvent { get; init; }

    /// <summary>A record without the key leaves the field alone.</summary>
    public CloudKey Kept() =>
        this with
        {
            Read = (profile, de) =>
            {
                if (de.containsKey(Key))
                {
                    Read(profile, de);
                }
            },
        };

    public CloudKey Unless(Func<UserData, bool> isEmpty) =>
        this with
        {
            Write = (profile, en) =>
            {
                if (!isEmpty(profile))
                {
                    Write(profile, en);
                }
            },
        };

    public CloudKey WriteOnly() => this with { Read = (_, _) => { } };

    public CloudKey ReadOnly() => this with { Write = (_, _) => { } };
}
