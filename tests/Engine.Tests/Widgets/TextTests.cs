/*
 * Checks how text is split into colours, put into capitals, measured, shrunk and broken into
 * lines. Some tests call the helpers directly, such as RichText.Split and LineBreaks.Pieces; the
 * others put a label under a shared root and read back its measured width, height or broken lines.
 * Sizes are compared with the style's size times its line height, mostly within ranges, since
 * exact widths depend on the fonts.
 */
using SableFen.Art.Interface;

namespace SableFen.Engine.Tests.Widgets;

public sealed class TextTests : IDisposable
{
    private readonly Run run = new();
    private readonly SceneObject root = UiRoot.Create("Root").Object;

    public void Dispose() => run.Dispose();

    /// <summary>
    /// The expected text lists the runs as "text:RRGGBB", or the bare text where no colour is set.
    /// A closing mark goes back to the colour before it, so "three" is green again after the red
    /// "two". A closing mark with nothing open vanishes, as does a colour with no text after it,
    /// while brackets that are no mark stay as text.
    /// </summary>
    [Theory]
    [InlineData("plain", "plain")]
    [InlineData("a [FF0000]red[-] word", "a |red:FF0000| word")]
    [InlineData("[00ff00]one[FF0000]two[-]three[-]", "one:00FF00|two:FF0000|three:00FF00")]
    [InlineData("list[0] of [nothing] and [-", "list[0] of [nothing] and [-")]
    [InlineData("[-]x[F0A63A]", "x")]
    public void Colour_marks(string text, string runs) =>
        Assert.Equal(
            runs,
            string.Join(
                '|',
                RichText
                    .Split(text)
                    .Select(run =>
                        run.Color is { } color ? $"{run.Text}:{color.ToSkia().ToString()[3..].ToUpperInvariant()}" : run.Text
                    )
            )
        );

    [Theory]
    [InlineData("tr", "ısı için", "ISI İÇİN")]
    [InlineData("de", "schließen", "SCHLIESSEN")]
    public void Capitals_follow_the_language(string language, string text, string capitals)
    {
        Fonts.Language = language;
        Assert.Equal(capitals, Fonts.Capitals(text));
        Assert.Equal(capitals, Fonts.Capitals(Fonts.LowerCase(capitals)));
    }

    /// <summary>Looked for in every font file at every layout, these take 12 seconds.</summary>
    [Fact]
    public void Characters_that_no_font_has_do_not_halt_the_game()
    {
        // Code points from here on have no character assigned, so a search through the fonts finds
        // none of them.
        const int Unassigned = 0x50000;
        string text = string.Concat(Enumerable.Range(Unassigned, 250).Select(char.ConvertFromUtf32));
        var watch = System.Diagnostics.Stopwatch.StartNew();
        for (int i = 0; i < 5; i++)
        {
            // The number in front makes the five texts differ, so a layout remembered for one
            // whole text can't answer for the next.
            Assert.True(root.AddLabel("L", $"{i} {text}", TypeScale.Body, new Area(0f, 0f, 900f, 30f)).TextWidth > 0f);
        }

        Assert.InRange(watch.Elapsed.TotalSeconds, 0.0, 2.0);
    }

    [Fact]
    public void Size_is_known_at_once_and_marks_take_no_room()
    {
        Label label = root.AddLabel("L", "wide", TypeScale.Body, new Area(0f, 0f, 300f, 30f));
        float width = label.TextWidth;
        Assert.InRange(width, 25f, 40f);
        label.Text = "[F0A63A]wide[-]";
        Assert.Equal(width, label.TextWidth, 3);
        label.Text = "wide wide";
        // More than twice the width, because the space between the words counts as well.
        Assert.True(label.TextWidth > width * 2f);
        label.Text = "";
        Assert.Equal(0f, label.TextWidth);
    }

    [Fact]
    public void Long_texts_shrink_into_their_place_and_break()
    {
        Label label = root.AddLabel("L", "A button with a long text", TypeScale.Button, new Area(0f, 0f, 200f, 30f));
        Assert.True(label.Fits);
        // The text is wider than its place, as the free fit below shows with over 220, so by
        // default it is shrunk to nearly the full 200.
        Assert.InRange(label.TextWidth, 190f, 200.1f);
        label.Fit = TextFit.Free;
        Assert.True(label.TextWidth > 220f);

        label.Fit = TextFit.Wrap;
        label.Style = TypeScale.Body;
        label.Height = 200f;
        label.Text = "Hold the fish hall until the generator runs. Three waves come over the quay, then a Butcher.";
        Assert.InRange(label.TextWidth, 100f, 200f);
        float line = TypeScale.Body.Size * TypeScale.Body.LineHeight;
        // Height divided by the height of one body line gives the number of lines.
        Assert.Equal(4, MathF.Round(label.TextHeight / line));
        label.MaxLines = 2;
        // Below two full lines of the body style, which leaves room for the letters to have been
        // shrunk to get the text into two lines.
        Assert.InRange(label.TextHeight / line, 1.5f, 2f);
    }

    /// <summary>
    /// The same caption breaks at 90 wide and 40 high, but stays on one line when the place is only
    /// 20 high or when it is wide enough. The last case brings its own line breaks, more than
    /// MaxLines allows, and must still fit.
    /// </summary>
    [Theory]
    [InlineData("World Quests", 90f, 40f, 2)]
    [InlineData("World Quests", 90f, 20f, 1)]
    [InlineData("World Quests", 200f, 40f, 1)]
    [InlineData("Gold\nCash\nMedals and kits", 130f, 90f, 2)]
    public void A_caption_breaks_where_its_place_is_high_enough(string text, float width, float height, int lines)
    {
        Label label = root.AddLabel("L", text, TypeScale.Button, new Area(0f, 0f, width, height));
        label.MaxLines = 2;
        Assert.True(label.Fits);
        Assert.InRange(label.TextHeight, 0f, height + 2f);
        // This tells only one line from several: the text is higher than a single line exactly
        // where two are expected.
        Assert.Equal(lines == 2, label.TextHeight > TypeScale.Button.Size * TypeScale.Button.LineHeight);
        Assert.Equal(0f, label.TextBounds.Y, 2);
    }

    [Theory]
    [InlineData("特殊作戦をすべて終えると次の地区が開きます。", 278f)]
    [InlineData("Finish the special ops to open the next region.", 285f)]
    public void No_word_stands_alone_on_the_last_line(string text, float width)
    {
        Label label = root.AddText("L", text, new Area(0f, 0f, width, 60f));
        Assert.Equal(2, MathF.Round(label.TextHeight / (TypeScale.Body.Size * TypeScale.Body.LineHeight)));
        // Filling the first line to the brim would leave a single word for the second. Moving more
        // words down makes the widest line clearly narrower than the place, hence the limit of 87
        // percent.
        Assert.InRange(label.TextWidth, 0f, width * 0.87f);
    }

    [FontFact("ไทย")]
    public void Nor_on_the_last_line_of_a_paragraph_in_Thai()
    {
        const string Text = "9% ของผีดิบระเบิด ลดพลังชีวิตรอบข้าง 23%\nสร้างความเสียหาย";
        // Five less than the first paragraph needs, so that it just has to break once; the second
        // paragraph then makes the third line.
        float width = Label.WidthOf(Text.Split('\n')[0], TypeScale.Body);
        string[] lines = root.AddText("L", Text, new Area(0f, 0f, width - 5f, 90f)).BeginTyping(Text).Split('\n');
        Assert.Equal(3, lines.Length);
        // The last word alone would have been enough to make the first line fit, but another goes
        // down with it.
        Assert.Equal("รอบข้าง 23%", lines[1]);
    }

    /// <summary>
    /// A space belongs to the piece before it, and a mark set off by a space is not parted from its
    /// word: "23 % " is one piece, so no line can begin with the percent sign.
    /// </summary>
    [Theory]
    [InlineData("It takes 23 % of it", "It |takes |23 % |of |it")]
    [InlineData("Ready ? Go !", "Ready ? |Go !")]
    public void A_mark_stays_with_what_it_follows(string text, string pieces) =>
        Assert.Equal(pieces, string.Join('|', LineBreaks.Pieces(text)));

    /// <summary>Scripts without spaces must not run out of their box, nor begin a line with a full stop.</summary>
    [Theory]
    [InlineData("港の隔離区域に入るな。夜は特に危険だ。")]
    [InlineData("港口隔离区禁止进入。夜间特别危险，请看灯塔。")]
    [InlineData("กักกันท่าเรือน้ำลึกแห่งนี้ห้ามเข้าออกโดยเด็ดขาด")]
    public void Lines_break_in_scripts_without_spaces(string text)
    {
        string[] pieces = [.. LineBreaks.Pieces(text)];
        // Joined again, the pieces must give the text unchanged, so breaking neither loses nor
        // adds a character.
        Assert.Equal(text, string.Concat(pieces));
        Assert.All(pieces, piece => Assert.InRange(piece.Length, 1, 14));
        Assert.DoesNotContain(pieces, piece => "。，、".Contains(piece[0]));

        Label label = root.AddText("L", text, new Area(0f, 0f, 130f, 200f));
        Assert.True(label.Fits);
        Assert.True(label.TextHeight > 40f);
    }

    /// <summary>
    /// Letters that form no known word, like the three in the last case, are not cut off: they stay
    /// in one piece with the words on both sides.
    /// </summary>
    [Theory]
    [InlineData("เล็งหัวและประหยัดกระสุน", "เล็ง|หัว|และ|ประหยัด|กระสุน")]
    [InlineData("จบปฏิบัติการพิเศษ", "จบ|ปฏิบัติการ|พิเศษ")]
    [InlineData("ภารกิจฟฟฟสำเร็จแล้ว", "ภารกิจฟฟฟสำเร็จ|แล้ว")]
    public void Thai_lines_end_between_words(string text, string pieces) =>
        Assert.Equal(pieces, string.Join('|', LineBreaks.Pieces(text)));

    /// <summary>Japanese may break between any two signs, but reads badly when a line ends inside a word.</summary>
    [Theory]
    [InlineData("標的が向きを変える前に当ててください。", 195f, "標的が向きを変える前に\n当ててください。")]
    [InlineData("レベル5に強化中", 90f, "レベル5に\n強化中")]
    [InlineData("奴らの町にはウェーブが来る。", 140f, "奴らの町には\nウェーブが来る。")]
    public void A_line_ends_between_phrases(string text, float width, string lines) =>
        Assert.Equal(lines, root.AddText("L", text, new Area(0f, 0f, width, 60f)).BeginTyping(text));
}
