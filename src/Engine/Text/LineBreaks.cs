using System.Text;

namespace SableFen.Engine;

/// <summary>
/// Cuts text into pieces that stay together on a line. Between words where there are spaces; between signs in Chinese and
/// Japanese, but never before a closing mark; in Thai before the vowels that begin a syllable.
/// </summary>
public static class LineBreaks
{
    private const string NeverFirst =
        "、。，．・：；？！゛゜ヽヾゝゞ々ー）〕］｝〉》」』】”’,.:;?!)]}%ぁぃぅぇぉっゃゅょゎァィゥェォッャュョヮヵヶ…";
    private const string NeverLast = "（〔［｛〈《「『【“‘([{$¥￥";

    /// <summary>A vowel after one of these mostly goes on with the same word: success, profit, must, district, sniper.</summary>
    private static readonly string[] ThaiBeginnings = ["สำ", "กำ", "จำ", "อำ", "ส"];

    public static IEnumerable<string> Pieces(string text)
    {
        int start = 0;
        int before = 0;
        for (int i = 0; i < text.Length; )
        {
            int now = char.IsSurrogatePair(text, i) ? char.ConvertToUtf32(text, i) : text[i];
            if (i > start && (IsThai(now) && IsThai(before) ? MayBreakThai(text, i) : MayBreak(before, now)))
            {
                yield return text[start..i];
                start = i;
            }

            before = now;
            i += now > 0xffff ? 2 : 1;
        }

        if (start < text.Length)
        {
            yield return text[start..];
        }
    }

    private static bool MayBreak(int before, int now)
    {
        if (before is ' ' or '\u200b')
        {
            return now > 0xffff || !NeverFirst.Contains((char)now) && now is not (' ' or '»');
        }

        if (
            now == ' '
            || (now < 0x10000 && NeverFirst.Contains((char)now))
            || (before < 0x10000 && NeverLast.Contains((char)before))
        )
        {
            return false;
        }

        if (before == '-')
        {
            return Rune.IsLetter(new Rune(now));
        }

        return IsCjk(before) || IsCjk(now);
    }

    /// <summary>
    /// เ แ โ ใ ไ stand first in their syllable, and ๆ ends a word. Most syllables that end in ะ begin a longer word, as do those
    /// of <see cref="ThaiBeginnings"/>: only "and" and the sign of the future stand alone.
    /// </summary>
    private static bool MayBreakThai(string text, int at)
    {
        ReadOnlySpan<char> before = text.AsSpan(0, at);
        if (before[^1] == 'ะ')
        {
            return before.EndsWith("และ", StringComparison.Ordinal) || before.EndsWith("จะ", StringComparison.Ordinal);
        }

        if (text[at] is < 'เ' or > 'ไ')
        {
            return before[^1] == 'ๆ';
        }

        foreach (string beginning in ThaiBeginnings)
        {
            if (before.EndsWith(beginning, StringComparison.Ordinal))
            {
                return false;
            }
        }

        return before[^1] is < 'เ' or > 'ไ';
    }

    private static bool IsThai(int codePoint) => codePoint is >= 0x0e00 and <= 0x0e7f;

    /// <summary>Kana and ideographs: each is a word's worth.</summary>
    private static bool IsCjk(int codePoint) =>
        codePoint
            is (>= 0x3040 and <= 0x30ff)
                or (>= 0x3400 and <= 0x9fff)
                or (>= 0xf900 and <= 0xfaff)
                or (>= 0x3000 and <= 0x303f)
                or (>= 0xff00 and <= 0xff65)
                or (>= 0x20000 and <= 0x3ffff);
}
