namespace SableFen.Game.Ui;

/// <summary>Kinds of message box.</summary>
public enum VMessageType
{
    None = -1,

    /// <summary>Something to know, with a back button.</summary>
    Information = 1,

    /// <summary>Yes or no.</summary>
    Question = 2,

    OKBtnOnly = 3,

    /// <summary>Wait: no buttons, and nothing closes it but its caller.</summary>
    Blank = 4,

    /// <summary>Buy this gun for this price?</summary>
    QuestionBuyWithPrice = 5,

    /// <summary>Watch a video for free gold.</summary>
    CustomOfferWall = 6,

    ExitGame = 7,

    /// <summary>The rating stars.</summary>
    CustomRateApp = 8,

    /// <summary>Pay this price?</summary>
    QuestionBuyWithPrice_Simple = 9,

    GetReward = 10,
    GDPRQuestion = 11,
    GDPROKOnly = 12,
}

/// <summary>A thing with its price, shown inside a message box.</summary>
public sealed record ItemInfoShow(
    string nameIcon,
    string nameItem,
    int amount = 0,
    string strX = "",
    int price = 0,
    int priceType = -1,
    bool isShowAmount = true,
    int itemType = 0
);
