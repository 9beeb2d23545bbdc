namespace SableFen.Game.Ui;

/// <summary>Automatic popups. The number is the rank: the lower opens first.</summary>
public enum POPUP_NAME
{
    ASKTOSYNCDATA,
    ASKTOLOGINGAME,
    ASKTOUPLOADDATA,
    UPLOADSUCCESS,
    UPLOADFAIL,
    LOGINFAIL,
    GAMERATING,
    GAMEFEEDBACK,
    INVITEREWARD,
    RECALLREWARD,
    DAILYREWARD,
    DAILYPACK,
    LEVELUP,
    EVENTBANNER,
    EVENTBANNER1,
    EVENTBANNER2,
    BANNEROTHER,
    EVENTLOGINREWARD,
    RECOMMENDGUN,
    FULLUPGRADEGUN,
    NOTICEENDOFWO,
    CHECKWOSTATUS,
    NOTICEENDOFPVP,
    CHECKPVPSTATUS,
    PERSONALREWARD,
    WORLDOPSREWARD,
    PVPREWARD,
    STARTERPACKINTRO,
    STARTERPACK,
    SPECIALOFFER,
    EVENTPACK,
    PROMOTIONPACK,
    FREEBOOSTFROMENDLESS,
    FREENORELOADDAILY,
    NEWFEATURE,
    SALEOFFBOOST,
    SALEOFFGUN,
    WATCHVIDEOADS,
    FEEDBACKSNIPER,
    REMINDFB,
    RESTART_WHEN_COMPLETE_CDN,
    DOWNLOAD_CDN_FAILED,
    MESSAGEBOX,

    /// <summary>Waits in its list for ever.</summary>
    UNKNOWN,
    UNSEENCHEST,
    CHOOSEPROFILE,
}

/// <summary>What a popup opens.</summary>
public enum POPUP_TYPE
{
    CONTROLLER,
    MESSAGEBOX,
    FUNCTION,
}

/// <summary>Where a popup may open.</summary>
public enum DISPLAY_TYPE
{
    /// <summary>On the world map with no screen open.</summary>
    WORLDMAP,

    /// <summary>On the region screen.</summary>
    REGIONMAP,

    ANYWHERE,
}
