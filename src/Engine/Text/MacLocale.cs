/*
 * Reads the user's first preferred language and chosen region from Core Foundation, for
 * SystemLocale.OfUser. Read gets native strings, and Text turns each into a managed one, or null
 * where that fails. The language is passed on whole, while LocaleName.Parse cuts the region out of
 * the current locale's identifier.
 */
using System.Runtime.InteropServices;

namespace SableFen.Engine;

/// <summary>macOS sets LANG only in a terminal. Core Foundation knows the preferred languages and the region.</summary>
internal static unsafe partial class MacLocale
{
    private const string CoreFoundation = "/System/Library/Frameworks/CoreFoundation.framework/CoreFoundation";
    private const uint Utf8 = 0x08000100;

    /// <summary>What is copied here is read once in the program's life, and never released.</summary>
    public static SystemLocale Read()
    {
        nint languages = PreferredLanguages();
        // Count is asked before At, since index 0 of an empty array is out of bounds.
        string? language = languages != 0 && Count(languages) > 0 ? Text(At(languages, 0)) : null;
        // "en_DE" gives "DE". An identifier that is null or has no region gives "", which becomes
        // null below.
        string region = LocaleName.Parse(Text(Identifier(Current()))).Region;
        return new SystemLocale(language, region == "" ? null : region);
    }

    private static string? Text(nint text)
    {
        // The closing zero takes one of the 128 bytes. CopyText returns 0 for a longer text, which
        // then counts as unknown.
        byte* copy = stackalloc byte[128];
        return text != 0 && CopyText(text, copy, 128, Utf8) != 0 ? Marshal.PtrToStringUTF8((nint)copy) : null;
    }

    [LibraryImport(CoreFoundation, EntryPoint = "CFLocaleCopyPreferredLanguages")]
    private static partial nint PreferredLanguages();

    [LibraryImport(CoreFoundation, EntryPoint = "CFLocaleCopyCurrent")]
    private static partial nint Current();

    [LibraryImport(CoreFoundation, EntryPoint = "CFLocaleGetIdentifier")]
    private static partial nint Identifier(nint locale);

    [LibraryImport(CoreFoundation, EntryPoint = "CFArrayGetCount")]
    private static partial nint Count(nint array);

    [LibraryImport(CoreFoundation, EntryPoint = "CFArrayGetValueAtIndex")]
    private static partial nint At(nint array, nint index);

    [LibraryImport(CoreFoundation, EntryPoint = "CFStringGetCString")]
    private static partial byte CopyText(nint text, byte* copy, nint size, uint encoding);
}
