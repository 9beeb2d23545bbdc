namespace SableFen.Game.Config;

/// <summary>One text in every language.</summary>
public sealed class ResourceStringConfig
{
    public int id;
    public string English = "",
        German = "",
        Russian = "",
        French = "",
        Italian = "",
        Japanese = "",
        TChinese = "",
        SChinese = "";
    public string Spanish = "",
        Thai = "",
        Korean = "",
        Vietnamese = "",
        Portuguese = "",
        Turkish = "",
        Indonesia = "";

    /// <summary>The English text in lower case, by which fixed texts are found.</summary>
    [NotInFile]
    public string strKey = "";

    /// <summary>The text as shown. Korean and Japanese mark their line breaks with a backslash and an n.</summary>
    public string In(Country_Use_Lang language) =>
        language switch
        {
            Country_Use_Lang.DE => German,
            Country_Use_Lang.FR => French,
            Country_Use_Lang.IT => Italian,
            Country_Use_Lang.ES => Spanish,
            Country_Use_Lang.RU => Russian,
            Country_Use_Lang.KR => Korean.Replace("\\n", "\n", StringComparison.Ordinal),
            Country_Use_Lang.JP => Japanese.Replace("\\n", "\n", StringComparison.Ordinal),
            Country_Use_Lang.TH => Thai,
            Country_Use_Lang.VN => Vietnamese,
            Country_Use_Lang.CNS => SChinese,
            Country_Use_Lang.CNT => TChinese,
            Country_Use_Lang.BRA_POR => Portuguese,
            Country_Use_Lang.TUR => Turkish,
            Country_Use_Lang.ID => Indonesia,
            _ => English,
        };
}
