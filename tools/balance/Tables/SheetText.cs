namespace SableFen.Balance.Tables;

/// <summary>A row of texts.tsv.</summary>
public sealed class SheetText
{
    public int id;
    public string English = "";
}
