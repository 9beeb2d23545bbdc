using System.Runtime.InteropServices;

namespace SableFen.Engine;

/// <summary>
/// The letter that the player's keyboard shows at a place. Keys are known by their place on an American keyboard, where a French
/// one has an A for the Q, and Dvorak's an apostrophe. A layout of other than Latin letters has those beside them, so its answer does not count.
/// </summary>
internal static partial class KeyboardLayout
{
    private const uint ScanToKey = 1,
        KeyToCharacter = 2;

    /// <summary>The place of the A, where every Latin layout has a letter. A Hebrew one has its signs elsewhere too.</summary>
    private const int PlaceOfA = 0x1E;

    /// <summary>X11 counts the keys from here.</summary>
    private const int FirstKeyOfX11 = 8;

    private const uint CoreKeyboard = 0x100;

    /// <summary>A key's modifiers hold the number of the layout in these bits.</summary>
    private const int LayoutShift = 13;

    /// <summary>Scan codes of the letters' three rows.</summary>
    private static readonly (string Letters, int First)[] rows = [("QWERTYUIOP", 0x10), ("ASDFGHJKL", 0x1E), ("ZXCVBNM", 0x2C)];

    public static char LetterAt(Key key)
    {
        char american = (char)key;
        foreach ((string letters, int first) in rows)
        {
            int place = letters.IndexOf(american);
            if (place >= 0 && Ask(first + place) is > ' ' and <= '~' and var letter)
            {
                return letter;
            }
        }

        return american;
    }

    /// <summary>Nothing on macOS, whose window library does not tell either.</summary>
    private static char? Ask(int scanCode)
    {
        if (OperatingSystem.IsWindows())
        {
            uint key = MapKey((uint)scanCode, ScanToKey); // The keys of letters have the letters' codes.
            return (char)(key is >= 'A' and <= 'Z' ? key : MapKey(key, KeyToCharacter));
        }

        if (!OperatingSystem.IsLinux())
        {
            return null;
        }

        // Another connection would have to read all layouts anew each time.
        nint display = X11Desktop.OfWindow();
        if (display == 0 || GetState(display, CoreKeyboard, out State state) != 0)
        {
            return null;
        }

        uint modifiers = (uint)state.Layout << LayoutShift;
        return SymbolAt(PlaceOfA) is >= 'a' and <= 'z' && SymbolAt(scanCode) is > ' ' and <= '~' and var symbol
            ? char.ToUpperInvariant((char)symbol)
            : null;

        nint SymbolAt(int place)
        {
            _ = LookUp(display, (byte)(place + FirstKeyOfX11), modifiers, out _, out nint found);
            return found;
        }
    }

    [LibraryImport("user32.dll", EntryPoint = "MapVirtualKeyW")]
    private static partial uint MapKey(uint code, uint direction);

    [LibraryImport("libX11.so.6", EntryPoint = "XkbGetState")]
    private static partial int GetState(nint display, uint device, out State state);

    [LibraryImport("libX11.so.6", EntryPoint = "XkbLookupKeySym")]
    private static partial int LookUp(nint display, byte key, uint modifiers, out uint unused, out nint symbol);

    /// <summary>Of several layouts that the player switches between, the first byte tells which is on.</summary>
    [StructLayout(LayoutKind.Sequential, Size = 32)]
    private readonly record struct State(byte Layout);
}
