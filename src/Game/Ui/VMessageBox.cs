using SableFen.Engine;

namespace SableFen.Game.Ui;

/// <summary>
/// The game's one modal box. Showing it again replaces what it shows. It never closes itself after a button: each caller's
/// action hides it, or shows it anew.
/// </summary>
[Template("Prefab/UI/GuiManager/_UICamera/220VMessageBox")]
public sealed partial class VMessageBox : GameScreen
{
    private MessageBoxText text = null!;

    /// <summary>The box, made on first use.</summary>
    public static VMessageBox instance => GuiManager.instance.vMessageBox;

    public bool isMessageBoxShowing => IsOpen;

    public VMessageType crtType { get; private set; } = VMessageType.None;

    public Action? YesAction { get; private set; }

    public Action? NoAction { get; private set; }

    /// <summary>The third button; the no action when none is given.</summary>
    public Action? TriAction { get; private set; }

    public override ScreenLayer Layer => ScreenLayer.MessageBox;

    public override bool OutlastsLanguage => true;

    /// <summary>Shows the box. Most callers give a type, title, text and one or two actions, and name what else they need.</summary>
    /// <param name="isGrave">Yes cannot be undone: it is red, and Enter and Space say no.</param>
    public void Show(
        VMessageType type,
        string title,
        string caption,
        Action? yesAction = null,
        Action? noAction = null,
        Action? triAction = null,
        ItemInfoShow? itemInfoShow = null,
        int priceQuestion = 0,
        int priceTypeQuestion = -1,
        int idGun = 0,
        bool isShowLoading = false,
        string warningLabel = "",
        string txtYes = "",
        string txtNo = "",
        string txtBack = "",
        string txtOk = "",
        string spriteNameItem = "",
        string itemtype = "",
        bool isGrave = false
    )
    {
        crtType = type;
        YesAction = yesAction;
        NoAction = noAction;
        TriAction = triAction ?? noAction;

        text = new MessageBoxText(
            title,
            caption,
            warningLabel,
            txtYes,
            txtNo,
            txtBack,
            txtOk,
            itemInfoShow,
            priceQuestion,
            priceTypeQuestion,
            idGun,
            isShowLoading,
            spriteNameItem,
            itemtype,
            isGrave || type == VMessageType.ExitGame
        );
        (chosenStars, isUserChooseRating, invitedSince) = (0, false, Clock.RealTime);
        Open();
    }

    public void Hide()
    {
        crtType = VMessageType.None;
        Close();
        if (PopupController.Instance is { CurPopup.PopupType: POPUP_TYPE.MESSAGEBOX } queue)
        {
            queue.Pop();
        }
    }

    /// <summary>A wait box is up: the back key and close buttons leave it alone.</summary>
    public bool isIgnoredHide() => isMessageBoxShowing && crtType == VMessageType.Blank;

    public void OnBtnYes() => YesAction?.Invoke();

    public void OnBtnNo() => NoAction?.Invoke();

    public void OnBtnOK() => YesAction?.Invoke();

    public void OnBtnTri() => TriAction?.Invoke();

    /// <summary>Back runs the yes action, or just closes a box that has none.</summary>
    public void OnBtnBack()
    {
        if (YesAction != null)
        {
            YesAction();
        }
        else
        {
            Hide();
        }
    }
}

/// <summary>All that a message box may say.</summary>
internal sealed record MessageBoxText(
    string Title,
    string Caption,
    string Warning,
    string Yes,
    string No,
    string Back,
    string Ok,
    ItemInfoShow? Item,
    int Price,
    int PriceType,
    int Gun,
    bool IsWaiting,
    string RewardPicture,
    string RewardKind,
    bool IsGrave
);
