/*
 * Turns a resource path into a baked clip. Find reads the gun and the move from the path, Make
 * looks in the cache, and on a miss the table's function builds the motion that HandsBaker bakes
 * for that gun.
 */
using System.Collections.Concurrent;
using SableFen.Engine;

namespace SableFen.Art.Weapons;

/// <summary>
/// The clips of guns and hands by their paths: "Guns/(gun)/Anim_Hand/H_Reload_0001" and "Guns/(gun)/Anim_Gun/G_Reload_0001"
/// are the same movement, once for the hands and once for the gun. Baking one takes less than a millisecond.
/// </summary>
public static class GunClips
{
    /// <summary>
    /// Holds functions and not motions, so nothing is built before a clip is asked for. The keys
    /// are the move names as they stand in paths, case included.
    /// </summary>
    private static readonly Dictionary<string, Func<GunDesign, HandsMotion>> moves = new()
    {
        ["Idle"] = HandsClips.Idle,
        ["ShootStart"] = gun =>
            gun.Action switch
            {
                GunAction.Pump => HandsClips.FireAndPump(gun),
                GunAction.Drum => HandsClips.FireAndTurn(gun),
                GunAction.Rotary => HandsClips.SpinUp(gun),
                GunAction.Bow => HandsClips.Loose(gun),
                _ => HandsClips.Fire(gun),
            },
        ["ShootIdle"] = HandsClips.KeepFiring,
        ["ShootEnd"] = HandsClips.StopFiring,
        ["Reload"] = gun =>
            gun.Action switch
            {
                GunAction.Tube or GunAction.Pump => HandsClips.LoadShells(gun),
                GunAction.Cylinder or GunAction.Drum => HandsClips.LoadCylinder(gun),
                GunAction.Bolt => HandsClips.ReloadAndChamber(gun),
                GunAction.Belt => HandsClips.ChangeBelt(gun),
                GunAction.Valve => HandsClips.ChangeBottle(gun),
                GunAction.Bow => HandsClips.Span(gun),
                _ => HandsClips.Reload(gun),
            },
        ["ChangeGunUp"] = HandsClips.Raise,
        ["ChangeGunDown"] = HandsClips.Lower,
        ["SniperLoad"] = HandsClips.WorkBolt,
        ["SniperZoomIn"] = HandsClips.ToTheEye,
        ["SniperZoomOut"] = HandsClips.FromTheEye,
        ["ThrowGrenade_Begin"] = HandsClips.GrenadeBegin,
        ["ThrowGrenade_Idle"] = HandsClips.GrenadeHold,
        ["ThrowGrenade_End"] = HandsClips.GrenadeThrow,
    };

    /// <summary>
    /// The key is the gun's name, so two designs of one name would share clips.
    /// </summary>
    private static readonly ConcurrentDictionary<(string Gun, string Move), Clip> baked = new();

    /// <summary>
    /// An unknown move throws here, which is why Find checks the table first. Threads that miss
    /// together may both bake, but GetOrAdd keeps a single result for all.
    /// </summary>
    public static Clip Make(GunDesign gun, string move) => baked.GetOrAdd((gun.Name, move), key => HandsBaker.Bake(moves[key.Move](gun), gun));

    [ClipFolder("Guns/")]
    public static Clip? Find(string path)
    {
        // gun/Anim_Hand/H_Reload_0001
        string[] parts = path.Split('/');
        // Drops the first and last piece: "H_ThrowGrenade_Begin_0001" gives "ThrowGrenade_Begin".
        // A name without an underscore gives "", which is no key, so Find returns null.
        string move = parts[^1].Split('_') is [_, .. var words, _] ? string.Join('_', words) : "";
        // The folder in the middle is not looked at, so the hand's path and the gun's path get the
        // same clip.
        GunDesign? gun = parts[0] == "_General" ? Guns.Thrower : Guns.Find(parts[0]);
        return gun != null && moves.ContainsKey(move) ? Make(gun, move) : null;
    }
}
