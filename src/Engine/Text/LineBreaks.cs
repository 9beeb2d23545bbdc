using System.Text;

namespace SableFen.Engine;

/// <summary>
/// Cuts text into pieces that stay together on a line. Between words where there are spaces; between signs in Chinese and
/// Japanese, but never before a closing mark; between words in Thai.
/// </summary>
public static class LineBreaks
{
    private const string NeverFirst =
        "、。，．・：；？！゛゜ヽヾゝゞ々ー）〕］｝〉》」』】”’,.:;?!)]}%ぁぃぅぇぉっゃゅょゎァィゥェォッャュョヮヵヶ…们們";
    private const string NeverLast = "（〔［｛〈《「『【“‘([{$¥￥";

    public static IEnumerable<string> Pieces(string text)
    {
        HashSet<int> thai = ThaiWords.Borders(text);
        int start = 0;
        int before = 0;
        for (int i = 0; i < text.Length; )
        {
            int now = char.IsSurrogatePair(text, i) ? char.ConvertToUtf32(text, i) : text[i];
            if (i > start && (ThaiWords.IsThai(now) && ThaiWords.IsThai(before) ? thai.Contains(i) : MayBreak(before, now)))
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

    /// <summary>
    /// Whether a line would rather end before this piece than inside the phrase that it belongs to. In Japanese most phrases end in
    /// hiragana, and the next one begins with another script.
    /// </summary>
    public static bool BeginsPhrase(string pieceBefore, string piece)
    {
        char before = pieceBefore.Length > 0 ? pieceBefore[^1] : ' ',
            now = piece[0];
        if (before is ' ' or '\u200b' || char.IsPunctuation(before) || char.IsPunctuation(now) || ThaiWords.IsThai(now))
        {
            return true;
        }

        return !IsHiragana(now)
            && (IsHiragana(before) ? before is not ('お' or 'ご') : char.IsAsciiLetter(before) || char.IsAsciiLetter(now));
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

    private static bool IsHiragana(char letter) => letter is >= '\u3041' and <= '\u309f';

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
