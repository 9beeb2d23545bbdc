/*
 * Makes short text ids from the clock and chance. Make joins the clock's milliseconds to one byte
 * of GetUniqueID's digits, and deviceUniqueID hands out the result through a run slot. InBase
 * writes bytes as digits, both for this id and for the network card's address, which plays no part
 * in the id.
 */
using System.Net.NetworkInformation;
using System.Numerics;
using SableFen.Engine;

namespace SableFen.Game.Core;

public static partial class VUtil
{
    /// <summary>The id that a new profile takes. It is made of the time and chance, and says nothing about the machine.</summary>
    public static class UDID
    {
        private const string Digits = "0123456789abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ";

        private static readonly RunSlot<string> _deviceUniqueID = new(Make);

        /// <summary>The same all through a run, another in the next.</summary>
        public static string deviceUniqueID => _deviceUniqueID.Value;

        public static string GetUniqueID()
        {
            long seconds = (long)Math.Round((Clock.UtcNow - DateTime.UnixEpoch.AddHours(8)).TotalSeconds);
            return $"-{(int)seconds:X}-{System.Random.Shared.Next(1_000_000_000):X}";
        }

        /// <summary>Of the first Ethernet interface, in base 62; empty without one.</summary>
        public static string GetMacAddress() =>
            Array.Find(NetworkInterface.GetAllNetworkInterfaces(), card =>
                card.NetworkInterfaceType
                    is NetworkInterfaceType.Ethernet
                        or NetworkInterfaceType.FastEthernetT
                        or NetworkInterfaceType.FastEthernetFx
                        or NetworkInterfaceType.GigabitEthernet
            )
                is { } found
                ? InBase(62, found.GetPhysicalAddress().GetAddressBytes())
                : "";

        private static string Make()
        {
            long milliseconds = (long)(Clock.Now - new DateTime(2014, 1, 1)).TotalMilliseconds;
            string hex = GetUniqueID().Replace("-", "", StringComparison.Ordinal);
            // The X format writes no leading zeros, so the digits can be odd in number, on which
            // FromHexString would throw.
            byte[] raw = Convert.FromHexString(hex.Length % 2 == 0 ? hex : "0" + hex);
            // Four bytes come from the milliseconds. With eight digits of seconds, raw has five to
            // eight bytes, so raw.Length / 5 is 1 and adds its last byte.
            return InBase(
                36,
                [
                    .. BitConverter.GetBytes((int)milliseconds ^ (int)(milliseconds >> 32)),
                    .. Enumerable.Reverse(raw).Take(raw.Length / 5),
                ]
            );
        }

        /// <summary>
        /// Reads the bytes as an unsigned number, lowest byte first, and puts each remainder in
        /// front: 36 in base 36 gives "0", then "10". Zero or no bytes give an empty text.
        /// </summary>
        private static string InBase(int radix, byte[] bytes)
        {
            string text = "";
            for (var rest = new BigInteger(bytes, isUnsigned: true); rest > 0; rest /= radix)
            {
                text = Digits[(int)(rest % radix)] + text;
            }

            return text;
        }
    }
}
